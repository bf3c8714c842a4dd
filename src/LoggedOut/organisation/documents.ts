import { graphql } from '@/state/graphql';

export const FIND_SUBDOMAIN_QUERY = graphql(`
  query findOrganisationByAlias($input: OrganisationAliasSearchInput!) {
    findOrganisationByAlias(input: $input) {
      code
      success
      organisation {
        subdomain
        id
      }
      authType
      isHaldenCrest
    }
  }
`);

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
