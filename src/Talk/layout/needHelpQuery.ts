import { graphql } from '@/state/graphql';

export const NEED_HELP_QUERY = graphql(`
  query HelpQueryForNeedHelpButton {
    helpContentRoot {
      id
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
