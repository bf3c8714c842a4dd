import type { Organisation } from '../content/organisations';
import type { Feature } from './feature';

const simplify = (name: string) => name.trim().toLowerCase();

export const organisations: Feature = {
  main: {
    Query: {
      findOrganisationByAlias(_root, { input }: { input: { searchTerm: string } }, { world }) {
        const term = simplify(input.searchTerm);
        const found = world.organisations.find(({ name, subdomain }) => [name, subdomain].map(simplify).includes(term));
        return {
          code: found ? 'SUCCESS' : 'ORG_ALIAS_NOT_FOUND',
          success: found !== undefined,
          organisation: found ?? null,
          authType: found?.authType ?? null,
          isHaldenCrest: found ? false : null,
        };
      },
      subDomain: (_root, { subdomain }: { subdomain: string }, { world }) =>
        world.organisations.filter((organisation) => simplify(organisation.subdomain) === simplify(subdomain)),
    },
    Subdomain: {
      groupId: ({ id }: Organisation) => id,
      groupName: ({ name }: Organisation) => name,
      subDomain: ({ subdomain }: Organisation) => subdomain,
      parentDomain: () => null,
      clientTier: () => 'standard',
      group: (organisation: Organisation) => organisation,
    },
    GroupAttributes: { isHaldenCrestGroup: () => false },
    Organisation: { subDomain: ({ subdomain }: Organisation) => subdomain },
  },
};
