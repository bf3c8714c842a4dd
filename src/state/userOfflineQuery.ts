import { graphql } from './graphql';

/** Read it from the cache alone, where nothing means online: any other way can undo what was written meanwhile. */
export const USER_OFFLINE_QUERY = graphql(`
  query userOfflineQuery {
    app @client {
      __typename
      offline
    }
  }
`);
