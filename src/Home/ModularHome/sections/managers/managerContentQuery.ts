import { graphql } from '@/state/graphql';

const MANAGER_CONTENT_TOOL_FRAGMENT = graphql(`
  fragment ManagerContentToolFields on Tool @_unmask {
    id
    title
    summary
    slug
    estimatedMins
    cloudinaryThumbnail {
      path
    }
    mediaType {
      value
    }
    isFavourite
    exploreCategory {
      id
      slug
      colourTheme
      internalName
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

const MANAGER_CONTENT_SERIES_FRAGMENT = graphql(`
  fragment ManagerContentSeriesFields on Series @_unmask {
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
`);

export const MANAGER_CONTENT_QUERY = graphql(
  `
    query managerContent($slug: String!) {
      exploreCategory(slug: $slug) {
        id
        title
        slug
        internalName
        colourTheme
        summary
        subCategories {
          id
          content {
            __typename
            ...ManagerContentToolFields
            ...ManagerContentSeriesFields
          }
        }
      }
      getAssetToken(input: { isMobile: false }) {
        assetToken
      }
    }
  `,
  [MANAGER_CONTENT_TOOL_FRAGMENT, MANAGER_CONTENT_SERIES_FRAGMENT],
);
