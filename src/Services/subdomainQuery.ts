import { graphql } from '@/state/graphql';

export const SUBDOMAIN_QUERY = graphql(`
  query subDomain($subdomain: String!) {
    subDomain(subdomain: $subdomain) {
      subDomain
      parentDomain
      groupId
      groupName
      group {
        isHaldenCrestGroup
      }
    }
  }
`);
