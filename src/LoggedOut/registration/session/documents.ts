import { graphql } from '@/state/graphql';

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

export const GET_USER_TRAITS = graphql(`
  query getUserTraits {
    user {
      id
      createdAt: created
      firstName
      lastName
      email
      activationDate
      userType {
        name
      }
      locationData {
        id
        name
      }
      departmentData {
        id
        name
      }
      group {
        id
        groupId
        name
        subdomain: subDomain
      }
      qiroEntitlement {
        value
      }
      timezone
      isLineManager
      permissions {
        value
      }
    }
  }
`);
