import { graphql } from '@/state/graphql';

export const LOGIN_MUTATION = graphql(`
  mutation Login($emailAddress: String!, $password: String!, $groupId: String!, $isMobile: Boolean) {
    login(email: $emailAddress, password: $password, groupId: $groupId, isMobile: $isMobile) {
      activationDate
      id
      token
      email
      firstName
      lastName
      userType {
        name
      }
      permissions {
        value
      }
      createdAt
      groupId
      groupName
      clientTier
      subdomain
      departmentId
      departmentName
      locationId
      userTraits
      locationName
      abTestCohorts
      isLineManager
      qiroEntitlement {
        value
      }
    }
  }
`);

export const LOGIN_WITH_TOKEN_MUTATION = graphql(`
  mutation LoginWithToken($token: String!, $isMobile: Boolean) {
    loginWithToken(token: $token, isMobile: $isMobile) {
      id
      token
      email
      firstName
      lastName
      createdAt
      groupId
      groupName
      clientTier
      subdomain
      departmentId
      departmentName
      locationId
      locationName
      userType {
        name
      }
      permissions {
        value
      }
      abTestCohorts
      isLineManager
      qiroEntitlement {
        value
      }
    }
  }
`);

export const CONFIRM_AND_AUTH_USER_MUTATION = graphql(`
  mutation confirmAndAuthUser($rid: String!, $isMobile: Boolean) {
    confirmNewUserAndLogin(rid: $rid, isMobile: $isMobile) {
      id
      token
      email
      firstName
      lastName
      createdAt
      groupId
      subdomain
      departmentId
      departmentName
      locationId
      locationName
      userType {
        name
      }
      permissions {
        value
      }
      abTestCohorts
    }
  }
`);

export const withConfirmEmailUpdateMutation = graphql(`
  mutation confirmEmailUpdate($emailToken: String!) {
    confirmEmailUpdate(emailToken: $emailToken)
  }
`);

export const withRefreshAuthTokenChildPropsMutation = graphql(`
  mutation ping {
    ping
  }
`);
