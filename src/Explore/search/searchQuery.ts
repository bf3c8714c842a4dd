import { graphql } from '@/state/graphql';

export const PAGINATION_LIMIT = 15;

export const SEARCH_QUERY = graphql(`
  query exploreSearch($input: ExploreSearchInput!) {
    exploreSearch(input: $input) {
      totalCount
      pageInfo {
        endCursor
        hasNextPage
      }
      edges {
        cursor
        rank
        node {
          ... on HelpSearchText {
            __typename
            id
            title
            text
          }
          ... on Tool {
            __typename
            title
            id
            slug
            summary
            cloudinaryThumbnail {
              path
            }
            estimatedMins
            mediaType {
              value
            }
            exploreCategory {
              colourTheme
              topLevelCategory {
                title
              }
            }
          }
          ... on Series {
            __typename
            totalDays
            title
            id
            slug
            subtitle
            cloudinaryThumbnail {
              path
            }
            exploreCategory {
              colourTheme
            }
          }
        }
      }
    }
    getAssetToken(input: { isMobile: true }) {
      assetToken
    }
  }
`);
