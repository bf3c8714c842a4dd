import { graphql } from '@/state/graphql';

export const DAILY_CONTENT_TOOL_FRAGMENT = graphql(`
  fragment DailyContentToolFields on Tool @_unmask {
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
    exploreCategory {
      id
      title
      slug
      internalName
      colourTheme
    }
  }
`);

export const DAILY_CONTENT_QUERY = graphql(
  `
    query getDailyContent($userLocalDateTime: DateTime!) {
      dailyBoostShort {
        ...DailyContentToolFields
      }
      dailyQuote(userLocalDateTime: $userLocalDateTime) {
        quote {
          id
          author
          content
          focusArea {
            title
            id
          }
        }
      }
      getAssetToken(input: { isMobile: true }) {
        assetToken
      }
    }
  `,
  [DAILY_CONTENT_TOOL_FRAGMENT],
);
