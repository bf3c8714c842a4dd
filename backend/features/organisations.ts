import type { Organisation } from '../content/organisations';
import type { Feature, Request } from './feature';

const simplify = (name: string) => name.trim().toLowerCase();

export const describeOrganisation = ({ id, name, subdomain, authType }: Organisation) => ({
  id,
  groupId: id,
  groupName: name,
  name,
  subDomain: subdomain,
  parentDomain: null,
  clientTier: 'standard',
  group: { authType, isHaldenCrestGroup: false, vouchers: null },
});

export const organisations: Feature = {
  main: {
    findOrganisationByAlias({ input }: { input: { searchTerm: string } }, { world }: Request) {
      const term = simplify(input.searchTerm);
      const found = world.organisations.find(({ name, subdomain }) => [name, subdomain].map(simplify).includes(term));
      return {
        code: found ? 'SUCCESS' : 'ORG_ALIAS_NOT_FOUND',
        success: found !== undefined,
        organisation: found ? { id: found.id, subdomain: found.subdomain } : null,
        authType: found?.authType ?? null,
        isHaldenCrest: found ? false : null,
      };
    },
    subDomain: ({ subdomain }: { subdomain: string }, { world }: Request) =>
      world.organisations.filter((organisation) => organisation.subdomain === subdomain).map(describeOrganisation),
  },
};
