import { graphql } from '@/state/graphql';

export const IDENTIFY_USER_FOR_TRACKING_QUERY = graphql(`
  query IdentifyUserForTracking {
    user {
      activationDate
      createdAt: created
      id
      firstName
      lastName
      focusAreaSelection {
        id
      }
      locationData {
        id
        name
      }
      departmentData {
        id
        name
      }
      email
      timezone
      userType {
        id
        name
      }
      permissions {
        value
      }
      group {
        clientTier
        groupId
        groupName
        subdomain: subDomain
        group {
          isHaldenCrestGroup
        }
      }
      abTestCohorts
      isLineManager
    }
  }
`);
