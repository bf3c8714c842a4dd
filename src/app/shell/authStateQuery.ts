import { graphql } from '@/state/graphql';

export const AUTH_STATE_QUERY = graphql(`
  query useAuthenticationStateAuth {
    auth @client {
      __typename
      token
      groupId
    }
  }
`);
