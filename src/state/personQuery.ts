import { graphql } from './graphql';

/**
 * Only read this query from the cache. There is no result if the user isn't signed in, or if the app hasn't loaded the
 * user yet.
 */
export const CACHED_USER_ID_QUERY = graphql(`
  query Person {
    user {
      id
    }
  }
`);
