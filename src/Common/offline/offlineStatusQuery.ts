import { graphql } from '@/state/graphql';

/**
 * Read this query with the fetch policy `cache-only`. Other policies write the result back to the cache and may
 * overwrite a newer value.
 */
export const OFFLINE_STATUS_QUERY = graphql(`
  query OfflineStatus {
    app @client {
      __typename
      offline
    }
  }
`);
