import { useQuery } from '@apollo/client/react';
import { useNavigation, useScrollToTop } from '@react-navigation/native';
import { useMemo, useRef } from 'react';
import { PixelRatio, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { useFeatureFlag } from '@/app/featureFlags';
import { DataStates, useDataStates } from '@/Common/DataStates';
import { CategoryButton } from '@/Common/headers';
import { useRefetchOnFocus } from '@/Common/useRefetchOnFocus';
import { useRespondToMinDimension, useWindow } from '@/design/responsive';
import { useTheme } from '@/design/theme';
import { getUserLocale } from '@/localisation';

import { ErrorContainer, GenericError } from '../cards/GenericError';
import { CategoryIcons } from '../data/categoryIcons';
import { isPresent } from '../data/content';
import { createOnNavigateHandlers, type ExploreNavigation } from '../data/onNavigateHandlers';
import { FeaturedHeroBannerSection } from '../hero/FeaturedHeroBannerSection';
import { CarouselSection } from './CarouselSection';
import {
  FEATURED_CONTENT_EXPLORE_CONTENT_QUERY,
  NEW_RELEASES_EXPLORE_CONTENT_QUERY,
  TOP_LEVEL_EXPLORE_CONTENT_QUERY,
} from './documents';
import { checkTwoCategoryColumns, hasSectionErrored } from './rules';
import { SearchBarButtonContainer } from './SearchBarButtonContainer';

const queryOptions = { errorPolicy: 'all' } as const;

export const ExploreScreen = () => {
  const navigation = useNavigation<ExploreNavigation>();
  const handlers = useMemo(() => createOnNavigateHandlers(navigation), [navigation]);
  const page = useRef<ScrollView>(null);
  useScrollToTop(page);
  const { width, height } = useWindow();
  const paddingHorizontal = useRespondToMinDimension(height > width ? 16 : 12, { S: 16 });
  const isSearchOffered = useFeatureFlag('show-search-mobile-for-locales').includes(getUserLocale());

  const top = useQuery(TOP_LEVEL_EXPLORE_CONTENT_QUERY, queryOptions);
  const featured = useQuery(FEATURED_CONTENT_EXPLORE_CONTENT_QUERY, queryOptions);
  const newReleases = useQuery(NEW_RELEASES_EXPLORE_CONTENT_QUERY, queryOptions);
  useRefetchOnFocus(top.refetch, false);
  useRefetchOnFocus(featured.refetch, false);
  useRefetchOnFocus(newReleases.refetch, false);

  const topLevel = top.data?.exploreTopLevelCategories ?? top.previousData?.exploreTopLevelCategories;
  const states = useDataStates(top, ({ loading, error }) => {
    if (loading) return 'placeholder';
    return error && !topLevel ? 'error' : 'content';
  });
  const categories = topLevel?.filter(isPresent) ?? [];
  const twoCategoryColumns = checkTwoCategoryColumns(categories, PixelRatio.getFontScale());
  // A refetch that finds no connection takes the data away.
  const featuredData = featured.data ?? featured.previousData;
  const newReleasesData = newReleases.data ?? newReleases.previousData;
  const hero = featuredData?.exploreFeaturedHero;

  return (
    <View style={[styles.screen, { backgroundColor: useTheme().colors.background.primary }]}>
      <DataStates
        {...states}
        error={
          <ErrorContainer>
            <GenericError onRetry={states.onRetry} retry />
          </ErrorContainer>
        }
      >
        <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
          <ScrollView contentContainerStyle={styles.page} ref={page}>
            {isSearchOffered && <SearchBarButtonContainer />}
            <View style={[styles.categories, { paddingHorizontal }]}>
              {categories.map((category, index) => (
                <CategoryButton
                  Icon={CategoryIcons[category.slug ?? '']}
                  index={index}
                  key={category.id}
                  onPress={() => handlers.onNavigateExploreCategory(category, 'explore-category-button')}
                  text={category.title ?? ''}
                  twoCategoryColumns={twoCategoryColumns}
                />
              ))}
            </View>
            <View style={styles.sections}>
              {hero && !hasSectionErrored(featured.error, 'exploreFeaturedHero') && (
                <FeaturedHeroBannerSection
                  {...handlers}
                  assetToken={featuredData.getAssetToken?.assetToken}
                  featuredHeroContent={hero}
                  trackingSource="explore-featured-hero"
                />
              )}
              <CarouselSection
                {...handlers}
                answer={featured}
                assetToken={featuredData?.getAssetToken?.assetToken}
                content={featuredData?.exploreFeaturedContent?.filter(isPresent) ?? []}
                source="explore-featured-content"
              />
              <CarouselSection
                {...handlers}
                answer={newReleases}
                assetToken={newReleasesData?.getAssetToken?.assetToken}
                content={newReleasesData?.exploreNewReleases?.filter(isPresent) ?? []}
                source="explore-new-releases"
              />
            </View>
          </ScrollView>
        </SafeAreaView>
      </DataStates>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { paddingTop: 26 },
  categories: { flexDirection: 'row', flexWrap: 'wrap' },
  sections: { gap: 16, paddingVertical: 32 },
});
