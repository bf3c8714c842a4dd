import { graphql } from '@/state/graphql';

export const VERIFY_USER_FOR_REGISTRATION = graphql(`
  mutation VerifyUserForRegistration($input: VerifyUserForRegistrationInput!) {
    verifyUserForRegistration(input: $input) {
      code
      success
    }
  }
`);

export const VALIDATE_REGISTRATION_SESSION = graphql(`
  query validateRegistrationSession($input: ValidateRegistrationSessionInput!) {
    validateRegistrationSession(input: $input) {
      result
    }
  }
`);

export const CONFIRM_USER_ACCOUNT_MUTATION = graphql(`
  mutation confirmUserAccount($input: ConfirmUserAccountInput!) {
    confirmUserAccount(input: $input) {
      success
      token
    }
  }
`);
