import { graphql } from '@/state/graphql';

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
