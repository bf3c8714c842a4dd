import { graphql } from '@/state/graphql';

export const USER_LOCALE_QUERY = graphql(`
  query userLocaleQuery {
    user {
      id
      userLocale {
        value
      }
    }
  }
`);
