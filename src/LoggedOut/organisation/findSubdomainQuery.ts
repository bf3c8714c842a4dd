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
