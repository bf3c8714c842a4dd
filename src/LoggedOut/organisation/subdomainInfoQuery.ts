import { graphql } from '@/state/graphql';

export const SUBDOMAIN_QUERY = graphql(`
  query useSubdomainInfoSubDomain($subdomain: String!) {
    subDomain(subdomain: $subdomain) {
      groupName
      groupId
      subDomain
      authProviderOrganisationId
      domains {
        suffix
      }
      locations {
        id
        name
      }
      departments {
        id
        name
      }
      groupFileFields {
        fileMappingField
        fileHeader
      }
      group {
        authType
        vouchers
      }
      loggedOutFeatures
    }
  }
`);
