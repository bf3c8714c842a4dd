import { graphql } from '@/state/graphql';

import { EXPLORE_SERIES_FRAGMENT, EXPLORE_TOOL_FRAGMENT_WITH_NESTED_CATEGORIES } from '../data/fragments';

export const TOP_LEVEL_EXPLORE_CONTENT_QUERY = graphql(`
  query exploreContent {
    exploreTopLevelCategories {
      id
      internalName
      title
      slug
    }
  }
`);

export const FEATURED_CONTENT_EXPLORE_CONTENT_QUERY = graphql(
  `
    query exploreFeaturedCarousel {
      exploreFeaturedContent {
        __typename
        ...ExploreSeriesFields
        ...ExploreToolFieldsWithNestedCategories
      }
      getAssetToken(input: { isMobile: true }) {
        assetToken
      }
    }
  `,
  [EXPLORE_SERIES_FRAGMENT, EXPLORE_TOOL_FRAGMENT_WITH_NESTED_CATEGORIES],
);

/** Despite the name of the operation, this query loads only the featured hero. */
export const FEATURED_HERO_EXPLORE_CONTENT_QUERY = graphql(
  `
    query exploreFeaturedContent {
      exploreFeaturedHero {
        __typename
        ...ExploreSeriesFields
        ...ExploreToolFieldsWithNestedCategories
      }
      getAssetToken(input: { isMobile: true }) {
        assetToken
      }
    }
  `,
  [EXPLORE_SERIES_FRAGMENT, EXPLORE_TOOL_FRAGMENT_WITH_NESTED_CATEGORIES],
);

export const NEW_RELEASES_EXPLORE_CONTENT_QUERY = graphql(
  `
    query exploreNewReleases {
      exploreNewReleases {
        __typename
        ...ExploreSeriesFields
        ...ExploreToolFieldsWithNestedCategories
      }
      getAssetToken(input: { isMobile: true }) {
        assetToken
      }
    }
  `,
  [EXPLORE_SERIES_FRAGMENT, EXPLORE_TOOL_FRAGMENT_WITH_NESTED_CATEGORIES],
);
