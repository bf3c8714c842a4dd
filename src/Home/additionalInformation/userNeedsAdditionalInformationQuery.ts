import { graphql } from '@/state/graphql';

export const USER_NEEDS_ADDITIONAL_INFORMATION = graphql(`
  query UserNeedsAdditionalWorkDetails {
    user {
      id
      location {
        value
      }
      department {
        value
      }
      group {
        groupId
        locations {
          id
        }
        departments {
          id
        }
      }
      explicitPrivacyConsentGiven {
        value
      }
      authenticationMethod
      features
    }
  }
`);
