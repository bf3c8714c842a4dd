import { graphql } from '@/state/graphql';

export const UPDATE_USER_WORK_DETAILS_MUTATION = graphql(`
  mutation updateUserWorkDetails($userInput: UpdateUserInput!) {
    updateUser(userInput: $userInput)
  }
`);
