import { graphql } from '@/state/graphql';

export const UPDATE_USER_PASSWORD_MUTATION = graphql(`
  mutation UpdateUserPassword($input: UpdateUserPasswordInput!) {
    updateUserPassword(input: $input) {
      token
    }
  }
`);

export const USER_EMAIL_QUERY = graphql(`
  query ChangePasswordUserEmail {
    user {
      id
      email
    }
  }
`);
