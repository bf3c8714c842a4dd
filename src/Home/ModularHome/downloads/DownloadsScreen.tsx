import { useEffect } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { DynamicHeader, useScrollOffset, WaveHeader } from '@/Common/headers';
import { groupIntoRows } from '@/design/groupIntoRows';
import { useTheme } from '@/design/theme';
import { useDeferredCellRenderer } from '@/design/useDeferredCellRenderer';
import { useTranslation } from '@/localisation';
import { CardRow, ShortCard, useCardColumnCount } from '@/Shorts';

import { createModularHomeNavigationHandlers, type HomeNavigation } from '../navigationHandlers';
import { useDownloads } from './useDownloads';

/** Lists all downloads, which can be played offline. */
export const DownloadsScreen = ({ navigation }: { navigation: HomeNavigation }) => {
  const { t } = useTranslation('explore');
  const { background } = useTheme().colors;
  const columns = useCardColumnCount();
  const Cell = useDeferredCellRenderer({ first: 4, height: 180 });
  const { onNavigateToolItem } = createModularHomeNavigationHandlers(navigation);
  const { content, updateDownloads } = useDownloads();
  const { offset, onScroll } = useScrollOffset();

  const isEmpty = content?.length === 0;
  useEffect(() => {
    if (isEmpty) navigation.goBack();
  }, [isEmpty, navigation]);

  const title = t('downloads_section.title');

  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={[styles.screen, { backgroundColor: background.secondary }]}>
      <DynamicHeader animatedHeaderValue={offset} title={title} />
      <Animated.FlatList
        CellRendererComponent={Cell}
        ListHeaderComponent={
          <View style={{ backgroundColor: background.secondary }}>
            <WaveHeader title={title} />
          </View>
        }
        ListHeaderComponentStyle={styles.header}
        contentContainerStyle={styles.list}
        data={content && groupIntoRows(content, columns)}
        onScroll={onScroll}
        renderItem={({ item }) => (
          <CardRow
            columns={columns}
            items={item}
            renderCard={(short) => (
              <ShortCard
                enforceMinimumWidth={false}
                onNavigateItem={(tool) => onNavigateToolItem(tool, 'explore-downloads')}
                tool={short}
                updateDownloads={updateDownloads}
              />
            )}
          />
        )}
        scrollEventThrottle={16}
        style={{ backgroundColor: background.primary }}
      />
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  list: { paddingHorizontal: 8, paddingBottom: 24 },
  header: { marginHorizontal: -8 },
});
