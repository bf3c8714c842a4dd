import { graphql } from '@/state/graphql';

export const EXPLORE_CATEGORY_FRAGMENT = graphql(`
  fragment ExploreCategoryFields on ExploreCategory @_unmask {
    id
    title
    slug
    internalName
    colourTheme
  }
`);

export const EXPLORE_SERIES_FRAGMENT = graphql(`
  fragment ExploreSeriesFields on Series @_unmask {
    id
    title
    subtitle
    slug
    cloudinaryThumbnail {
      path
    }
    totalDays
    daysCompleted
    exploreCategory {
      id
      slug
      internalName
      colourTheme
    }
  }
`);

const EXPLORE_TOOL_FRAGMENT = graphql(`
  fragment ExploreToolFields on Tool @_unmask {
    id
    title
    slug
    html: summary
    estimatedMins
    cloudinaryThumbnail {
      path
    }
    isFavourite
    mediaType {
      value
    }
    mediaSrc {
      value
    }
    mediaAsset {
      path
    }
    downloadedMedia @client {
      id
      downloaded
      downloading
      received
      total
    }
  }
`);

export const EXPLORE_TOOL_FRAGMENT_WITH_NESTED_CATEGORIES = graphql(
  `
    fragment ExploreToolFieldsWithNestedCategories on Tool @_unmask {
      ...ExploreToolFields
      exploreCategory {
        ...ExploreCategoryFields
        topLevelCategory {
          id
          title
        }
      }
    }
  `,
  [EXPLORE_TOOL_FRAGMENT, EXPLORE_CATEGORY_FRAGMENT],
);

export const EXPLORE_TOOL_FRAGMENT_WITHOUT_NESTED_CATEGORIES = graphql(
  `
    fragment ExploreToolFieldsWithoutNestedCategories on Tool @_unmask {
      ...ExploreToolFields
      exploreCategory {
        ...ExploreCategoryFields
      }
    }
  `,
  [EXPLORE_TOOL_FRAGMENT, EXPLORE_CATEGORY_FRAGMENT],
);
