import { graphql } from '@/state/graphql';

import {
  EXPLORE_CATEGORY_FRAGMENT,
  EXPLORE_SERIES_FRAGMENT,
  EXPLORE_TOOL_FRAGMENT_WITHOUT_NESTED_CATEGORIES,
} from '../data/fragments';

export const EXPLORE_CATEGORY_QUERY = graphql(
  `
    query categoryContent($slug: String!) {
      exploreCategory(slug: $slug) {
        ...ExploreCategoryFields
        summary
        featuredContent {
          __typename
          ... on Series {
            id
            title
            slug
            cloudinaryThumbnail {
              path
            }
            totalDays
            daysCompleted
            exploreCategory {
              ...ExploreCategoryFields
            }
          }
          ... on Tool {
            id
            title
            slug
            cloudinaryThumbnail {
              path
            }
            estimatedMins
            mediaType {
              value
            }
            mediaAsset {
              path
            }
            isFavourite
            exploreCategory {
              ...ExploreCategoryFields
            }
          }
          ... on ExploreCategory {
            id
            exploreCategoryTitle: title
            exploreCategorySlug: slug
            cloudinaryThumbnail {
              path
            }
            internalName
            colourTheme
          }
        }
        subCategories {
          id
          internalName
          title
          slug
          summary
        }
      }
      getAssetToken(input: { isMobile: true }) {
        assetToken
      }
    }
  `,
  [EXPLORE_CATEGORY_FRAGMENT],
);

export const EXPLORE_CATEGORY_CONTENT_QUERY = graphql(
  `
    query categoryContent($slug: String!) {
      exploreCategory(slug: $slug) {
        id
        content {
          __typename
          ...ExploreSeriesFields
          ... on Series {
            exploreCategory {
              title
            }
          }
          ...ExploreToolFieldsWithoutNestedCategories
        }
      }
      getAssetToken(input: { isMobile: true }) {
        assetToken
      }
    }
  `,
  [EXPLORE_SERIES_FRAGMENT, EXPLORE_TOOL_FRAGMENT_WITHOUT_NESTED_CATEGORIES],
);
