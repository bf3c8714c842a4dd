import { graphql } from '@/state/graphql';

export const fetchHelpContentRootQuery = graphql(`
  query fetchHelpContentRoot {
    helpContentRoot {
      id
      title
      summary
      ... on ContentFolder {
        items {
          id
          title
          summary
          folderType
        }
      }
    }
  }
`);

export const HELP_CONTENT_NODE_QUERY = graphql(`
  query WithHelpContentFolderResponse($id: String!) {
    contentNode(where: { id: $id }) {
      __typename
      id
      parentId
      title
      summary
      ... on ContentFolder {
        description
        items {
          __typename
          id
          title
          summary
          ... on ContentItem {
            body
            icon
            iconAsset {
              path
            }
          }
        }
      }
    }
  }
`);
