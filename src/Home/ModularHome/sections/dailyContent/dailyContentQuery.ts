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

export const DAILY_QUOTE_QUERY = graphql(`
  query getDailyContent($userLocalDateTime: DateTime!) {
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
  }
`);

export const DAILY_BOOST_SHORT_QUERY = graphql(
  `
    query dailyBoostShort {
      dailyBoostShort {
        ...DailyContentToolFields
      }
      getAssetToken(input: { isMobile: true }) {
        assetToken
      }
    }
  `,
  [DAILY_CONTENT_TOOL_FRAGMENT],
);
