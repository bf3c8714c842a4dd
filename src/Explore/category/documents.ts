import { graphql } from '@/state/graphql';

import { EXPLORE_TOOL_FRAGMENT_WITHOUT_NESTED_CATEGORIES } from '../data/fragments';

export const EXPLORE_CATEGORY_QUERY = graphql(`
  query categoryContent($slug: String!) {
    exploreCategory(slug: $slug) {
      id
      title
      slug
      internalName
      colourTheme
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
            id
            title
            slug
            internalName
            colourTheme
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
            id
            title
            slug
            internalName
            colourTheme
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
`);

export const EXPLORE_CATEGORY_CONTENT_QUERY = graphql(
  `
    query categoryContent($slug: String!) {
      exploreCategory(slug: $slug) {
        id
        content {
          __typename
          ... on Series {
            id
            title
            slug
            subtitle
            cloudinaryThumbnail {
              path
            }
            totalDays
            daysCompleted
            exploreCategory {
              id
              title
              slug
              internalName
              colourTheme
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
  [EXPLORE_TOOL_FRAGMENT_WITHOUT_NESTED_CATEGORIES],
);
