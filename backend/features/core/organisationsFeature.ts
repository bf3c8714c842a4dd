import type { Organisation } from '../../content/organisations';
import { limitEmailRequests, sendMail } from '../../mails';
import type { World } from '../../world';
import type { BackendFeature } from '../feature';

const simplify = (name: string) => name.trim().toLowerCase();

export const findOrganisationBySubdomain = (world: World, subdomain: string) =>
  world.organisations.find((organisation) => simplify(organisation.subdomain) === simplify(subdomain));

/**
 * Searches both the organisations' domains and the user accounts, because some users sign in with a private email
 * address.
 */
const findByEmail = (world: World, email: string) => {
  const person = world.people.find((candidate) => simplify(candidate.email) === simplify(email));
  return world.organisations.find(
    ({ id, domains }) =>
      id === person?.organisationId || domains.some((domain) => simplify(email).endsWith(`@${domain}`)),
  );
};

export const organisationsFeature: BackendFeature = {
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
          isHaldenCrest: found?.isHaldenCrest ?? null,
        };
      },
      findTeam(_root, { email }: { email: string }, { world }) {
        limitEmailRequests(world, 'findTeam', email);
        const organisation = findByEmail(world, email);
        if (organisation) {
          const text = `Your company’s name on Tevoli is “${organisation.name}”. Type it in when you sign in.`;
          sendMail(world, { to: email, subject: 'Your company’s name', text });
        }
        return true;
      },
      showPrivacyConsentStepOnSignup: (_root, { subDomain }: { subDomain?: string | null }, { world }) => ({
        showEEAExplicitDataStorageConsent:
          findOrganisationBySubdomain(world, subDomain ?? '')?.asksForEeaConsent ?? false,
      }),
      subDomain: (_root, { subdomain }: { subdomain: string }, { world }) =>
        [findOrganisationBySubdomain(world, subdomain)].filter((found) => found !== undefined),
    },
    Subdomain: {
      groupId: ({ id }: Organisation) => id,
      groupName: ({ name }: Organisation) => name,
      subDomain: ({ subdomain }: Organisation) => subdomain,
      parentDomain: () => null,
      clientTier: () => 'standard',
      domains: ({ domains }: Organisation) => domains.map((suffix) => ({ suffix })),
      group: (organisation: Organisation) => organisation,
    },
    GroupAttributes: {
      isHaldenCrestGroup: ({ isHaldenCrest }: Organisation) => isHaldenCrest,
      vouchers: () => [],
    },
    Organisation: { subDomain: ({ subdomain }: Organisation) => subdomain },
  },
};
