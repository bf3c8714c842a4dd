import { useQuery } from '@apollo/client/react';
import { useNavigation } from '@react-navigation/native';
import { Animated, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { ToolsPlayerRouteName, ToolsRouteName } from '@/app/navigation/routeNames';
import { DataStates, useDataStates } from '@/Common/DataStates';
import { DynamicHeader, useScrollOffset, WaveHeader } from '@/Common/headers';
import { InlineNetworkStatusBanner } from '@/Common/offline';
import { groupIntoRows } from '@/design/groupIntoRows';
import { SectionError, SkeletonLoadingCard } from '@/design/loaders';
import { useWindowSize } from '@/design/responsive';
import { useTheme } from '@/design/theme';
import { useTranslation } from '@/localisation';
import { USER_FAVOURITES_QUERY } from '@/MediaPlayer';

import { CardRow } from '../card/CardRow';
import { ShortCard } from '../card/ShortCard';
import { useCardColumnCount } from '../card/useCardColumnCount';
import type { ToolSummary } from '../downloads/ToolSummary';
import { EmptyFavouritesScreen } from './EmptyFavouritesScreen';

/** The category that analytics events contain if the user opened the player from the favourites screen. */
export const SHORT_FAVOURITES_SLUG = 'favourites';

const Title = () => {
  const { t } = useTranslation('shorts');
  return (
    <View style={{ backgroundColor: useTheme().colors.background.secondary }}>
      <WaveHeader title={t('favourites_screen.title')} />
    </View>
  );
};

export const ShortFavouritesScreen = () => {
  const { t } = useTranslation('shorts');
  const { background } = useTheme().colors;
  const { width } = useWindowSize();
  const columns = useCardColumnCount();
  const navigation = useNavigation();
  const { offset, onScroll } = useScrollOffset();

  const favourites = useQuery(USER_FAVOURITES_QUERY);
  const tools = favourites.data?.user?.favouriteTools?.edges?.flatMap((edge) => edge?.node ?? []);
  const rows = groupIntoRows(tools ?? [], columns);
  const states = useDataStates(favourites, ({ data, error, loading, isOffline }) => {
    // Without a connection, the query can’t finish. The cached list is shown, because downloaded tools can still be
    // played.
    if (data && isOffline) return 'content';
    if (loading) return 'placeholder';
    return error ? 'error' : 'content';
  });

  const open = ({ slug, title, exploreCategory }: ToolSummary) =>
    navigation.navigate(ToolsRouteName.Player, {
      screen: ToolsPlayerRouteName.Main,
      params: {
        category: exploreCategory?.slug ?? undefined,
        tool: slug ?? '',
        title: title ?? undefined,
        analyticsProps: { category: SHORT_FAVOURITES_SLUG },
      },
    });

  const skeleton = <SkeletonLoadingCard width={width / columns - 8 * columns} />;

  return (
    <InlineNetworkStatusBanner>
      <SafeAreaView edges={['top', 'left', 'right']} style={[styles.screen, { backgroundColor: background.secondary }]}>
        <DynamicHeader animatedHeaderValue={offset} title={t('favourites_screen.title')} />
        <View style={[styles.screen, { backgroundColor: background.primary }]}>
          <DataStates
            {...states}
            error={
              <>
                <Title />
                <SectionError onRetry={states.onRetry} />
              </>
            }
            placeholder={
              <>
                <Title />
                <View style={styles.placeholder}>
                  {skeleton}
                  {skeleton}
                </View>
              </>
            }
          >
            <Animated.FlatList
              ListEmptyComponent={EmptyFavouritesScreen}
              ListHeaderComponent={Title}
              data={rows}
              onScroll={onScroll}
              renderItem={({ item }) => (
                <CardRow
                  columns={columns}
                  items={item}
                  renderCard={(tool) => (
                    <ShortCard
                      {...tool.downloadedMedia}
                      enforceMinimumWidth={false}
                      onNavigateItem={open}
                      showDescription
                      tool={tool}
                    />
                  )}
                />
              )}
              scrollEventThrottle={16}
            />
          </DataStates>
        </View>
      </SafeAreaView>
    </InlineNetworkStatusBanner>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  placeholder: { flexDirection: 'row', gap: 8, padding: 8 },
});
