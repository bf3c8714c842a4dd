import { graphql } from '@/state/graphql';

export const SSO_CONFIRM_ACCOUNT_MUTATION = graphql(`
  mutation confirmSSOAccount($rid: String!) {
    confirmSSOAccount(rid: $rid)
  }
`);

export const SUBDOMAIN_QUERY = graphql(`
  query subdomainQuery($subdomain: String!) {
    subDomain(subdomain: $subdomain) {
      groupName
      groupId
      subDomain
      authProviderOrganisationId
    }
  }
`);
