import { graphql } from '@/state/graphql';

/** The folders of the help contents, by `folderType`. */
export const HelpCategory = {
  Default: 'Default',
  General: 'General',
  Internal: 'Internal',
  Tevoli: 'Tevoli',
  Urgent: 'Urgent',
} as const;

export const UTILITIES_SCREEN_QUERY = graphql(`
  query UtilitiesScreenQuery {
    user {
      id
      firstName
      lastName
      userType {
        id
      }
    }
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

interface HelpRoot {
  id: string;
  items?: readonly ({ id: string; title: string | null; folderType: string | null } | null)[] | null;
}

/** What those need who can't keep themselves safe. */
export const findUrgentFolder = (root: HelpRoot | null | undefined) =>
  root?.items?.find((item) => item?.folderType === HelpCategory.Urgent);
