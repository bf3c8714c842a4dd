import type { ResultOf } from 'gql.tada';

import { client } from '@/state';

import { FIND_SUBDOMAIN_QUERY } from './findSubdomainQuery';

type Answer = ResultOf<typeof FIND_SUBDOMAIN_QUERY>['findOrganisationByAlias'];

/** Null for a name that nobody has. Fails for an answer that lacks something, as for no answer at all. */
const readOrganisation = (answer: Answer) => {
  if (answer?.success === false) return null;
  const { authType, isHaldenCrest, organisation } = answer ?? {};
  const { id, subdomain } = organisation ?? {};
  if (!id || !subdomain || !authType || typeof isHaldenCrest !== 'boolean') {
    throw new Error('Incomplete organisation details returned');
  }
  return { id, subdomain, authType };
};

export const findOrganisation = async (searchTerm: string) => {
  const { data } = await client.query({
    query: FIND_SUBDOMAIN_QUERY,
    variables: { input: { searchTerm } },
    fetchPolicy: 'network-only',
  });
  return readOrganisation(data?.findOrganisationByAlias ?? null);
};
