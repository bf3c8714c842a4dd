import { graphql } from '@/state/graphql';

export const ASSISTANT_USER_QUERY = graphql(`
  query User {
    user {
      id
      firstName
    }
  }
`);
