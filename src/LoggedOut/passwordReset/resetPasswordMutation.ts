import { graphql } from '@/state/graphql';

export const RESET_PASSWORD_MUTATION = graphql(`
  mutation ResetPassword($passwordToken: String!, $password: String!, $groupId: String!) {
    resetPassword(passwordToken: $passwordToken, password: $password, groupId: $groupId)
  }
`);
