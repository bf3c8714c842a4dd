import { graphql } from '@/state/graphql';

export const MAGIC_LOGIN_MUTATION = graphql(`
  mutation MagicLogin($emailAddress: String!, $groupId: String!) {
    magicLogin(email: $emailAddress, groupId: $groupId)
  }
`);
