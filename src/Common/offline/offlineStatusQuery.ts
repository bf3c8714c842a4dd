import { graphql } from '@/state/graphql';

/** Read it from the cache alone: any other way writes the answer back, and can undo what was written meanwhile. */
export const OFFLINE_STATUS_QUERY = graphql(`
  query OfflineStatus {
    app @client {
      __typename
      offline
    }
  }
`);
