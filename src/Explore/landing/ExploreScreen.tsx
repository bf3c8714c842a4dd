import type { ErrorLike } from '@apollo/client';
import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { useQuery } from '@apollo/client/react';
import { useNavigation, useScrollToTop } from '@react-navigation/native';
import { useMemo, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { useFeatureFlag } from '@/app/featureFlags';
import { DataStates, useDataStates } from '@/Common/DataStates';
import { CategoryButton } from '@/Common/headers';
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

const queryOptions = { errorPolicy: 'all', notifyOnNetworkStatusChange: true } as const;

const showLatest = ({ loading, error }: { loading: boolean; error?: ErrorLike }) => {
  if (loading) return 'placeholder';
  const hasFailed = error && !CombinedGraphQLErrors.is(error);
  return hasFailed || hasSectionErrored(error, 'exploreTopLevelCategories') ? 'error' : 'content';
};

export const ExploreScreen = () => {
  const navigation = useNavigation<ExploreNavigation>();
  const handlers = useMemo(() => createOnNavigateHandlers(navigation), [navigation]);
  const page = useRef<ScrollView>(null);
  useScrollToTop(page);
  const isSearchOffered = useFeatureFlag('show-search-mobile-for-locales').includes(getUserLocale());

  const top = useQuery(TOP_LEVEL_EXPLORE_CONTENT_QUERY, queryOptions);
  const featured = useQuery(FEATURED_CONTENT_EXPLORE_CONTENT_QUERY, queryOptions);
  const newReleases = useQuery(NEW_RELEASES_EXPLORE_CONTENT_QUERY, queryOptions);
  const states = useDataStates(top, showLatest);

  const categories = top.data?.exploreTopLevelCategories?.filter(isPresent) ?? [];
  const twoCategoryColumns = checkTwoCategoryColumns(categories);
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
            <View style={styles.categories}>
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
                assetToken={featuredData?.getAssetToken?.assetToken}
                content={featuredData?.exploreFeaturedContent?.filter(isPresent) ?? []}
                error={featured.error}
                isLoading={featured.loading}
                refetch={() => void featured.refetch()}
                source="explore-featured-content"
              />
              <CarouselSection
                {...handlers}
                assetToken={newReleasesData?.getAssetToken?.assetToken}
                content={newReleasesData?.exploreNewReleases?.filter(isPresent) ?? []}
                error={newReleases.error}
                isLoading={newReleases.loading}
                refetch={() => void newReleases.refetch()}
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
  categories: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 16 },
  sections: { gap: 16, paddingVertical: 32 },
});
