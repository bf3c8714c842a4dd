import { graphql } from '@/state/graphql';

export const MAGIC_LOGIN_MUTATION = graphql(`
  mutation MagicLogin($emailAddress: String!, $groupId: String!) {
    magicLogin(email: $emailAddress, groupId: $groupId)
  }
`);

export const SEND_PASSWORD_RESET_MUTATION = graphql(`
  mutation SendPasswordReset($emailAddress: String!, $groupId: String!) {
    sendPasswordReset(email: $emailAddress, groupId: $groupId)
  }
`);
