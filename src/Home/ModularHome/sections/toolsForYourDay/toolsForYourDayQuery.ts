import { graphql } from '@/state/graphql';

const TOOLS_FOR_YOUR_DAY_TOOL_FRAGMENT = graphql(`
  fragment ToolsForYourDayToolFields on Tool @_unmask {
    __typename
    id
    title
    slug
    isFavourite
    estimatedMins
    html
    summary
    cloudinaryThumbnail {
      path
    }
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
      colourTheme
      internalName
      slug
      topLevelCategory {
        id
        title
      }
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

export const TOOLS_FOR_YOUR_DAY_QUERY = graphql(
  `
    query ToolsForYourDayContent($userLocalDateTime: DateTime!) {
      user {
        id
        focusAreaSelection {
          id
          title
        }
        dailySelection(userLocalDateTime: $userLocalDateTime) {
          beforeWork {
            ...ToolsForYourDayToolFields
          }
          duringWork {
            ...ToolsForYourDayToolFields
          }
          afterWork {
            ...ToolsForYourDayToolFields
          }
        }
      }
      getAssetToken(input: { isMobile: true }) {
        assetToken
      }
    }
  `,
  [TOOLS_FOR_YOUR_DAY_TOOL_FRAGMENT],
);
