import { graphql } from '@/state/graphql';

export const QIRO_HELP_FOLDER_QUERY = graphql(`
  query QiroHelpFolderQuery {
    helpContentRoot {
      id
      ... on ContentFolder {
        items {
          id
          title
          folderType
        }
      }
    }
  }
`);
