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
