import { graphql } from '@/state/graphql';

export const SEND_PASSWORD_RESET_MUTATION = graphql(`
  mutation SendPasswordReset($emailAddress: String!, $groupId: String!) {
    sendPasswordReset(email: $emailAddress, groupId: $groupId)
  }
`);

export const RESET_PASSWORD_MUTATION = graphql(`
  mutation ResetPassword($passwordToken: String!, $password: String!, $groupId: String!) {
    resetPassword(passwordToken: $passwordToken, password: $password, groupId: $groupId)
  }
`);
