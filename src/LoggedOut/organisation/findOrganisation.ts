import type { ResultOf } from 'gql.tada';

import { client } from '@/state';

import { FIND_SUBDOMAIN_QUERY } from './findSubdomainQuery';

type Answer = ResultOf<typeof FIND_SUBDOMAIN_QUERY>['findOrganisationByAlias'];

/** Null for an answer that lacks something. Whether it is one of the partner's organisations must be known either way. */
export const readOrganisation = (answer: Answer) => {
  const { authType, isHaldenCrest, organisation } = answer ?? {};
  const { id, subdomain } = organisation ?? {};
  return id && subdomain && authType && typeof isHaldenCrest === 'boolean' ? { id, subdomain, authType } : null;
};

/** Looks for an organisation by the name or code that somebody typed. */
export const findOrganisation = async (searchTerm: string): Promise<Answer> => {
  const { data } = await client.query({
    query: FIND_SUBDOMAIN_QUERY,
    variables: { input: { searchTerm } },
    fetchPolicy: 'network-only',
  });
  return data?.findOrganisationByAlias ?? null;
};
