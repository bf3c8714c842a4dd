import { graphql } from './graphql';

/**
 * Only read this query from the cache, because other fetch policies can overwrite a newer value. If there is no result,
 * the device is online.
 */
export const USER_OFFLINE_QUERY = graphql(`
  query userOfflineQuery {
    app @client {
      __typename
      offline
    }
  }
`);
