import { graphql } from '@/state/graphql';

export const UPDATE_USER_PASSWORD_MUTATION = graphql(`
  mutation UpdateUserPassword($input: UpdateUserPasswordInput!) {
    updateUserPassword(input: $input) {
      token
    }
  }
`);
