import { graphql } from '@/state/graphql';

export const VERIFY_USER_FOR_REGISTRATION = graphql(`
  mutation VerifyUserForRegistration($input: VerifyUserForRegistrationInput!) {
    verifyUserForRegistration(input: $input) {
      code
      success
    }
  }
`);
