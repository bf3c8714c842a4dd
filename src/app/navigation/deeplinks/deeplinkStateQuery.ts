import { graphql } from '@/state/graphql';

/** Reads the link that started the app while no user was signed in. The link is only in the local cache. */
export const DEEPLINK_STATE_QUERY = graphql(`
  query DeeplinkState {
    deeplinkState @client {
      __typename
      url
    }
  }
`);
