import type { Person } from '../../content/people';
import { sendLink } from '../../mails';
import type { BackendFeature } from '../feature';
import { findOrganisation, getSignedInPerson } from './sessionFeature';

const attribute = (value: string | null) => (value === null ? null : { value });

interface Changes {
  emailAddress?: string;
  firstName?: string;
  lastName?: string;
  departmentId?: string;
  locationId?: string;
  country?: string;
  state?: string;
  timezone?: string;
  userLocale?: string;
  userLocaleOriginal?: string;
  explicitEEADataStorageConsentGiven?: boolean;
  explicitHealthDataConsentGiven?: boolean;
  explicitPrivacyConsentGiven?: boolean;
  marketingOptIn?: boolean;
}

export const peopleFeature: BackendFeature = {
  main: {
    Mutation: {
      updateUser(_root, { userInput }: { userInput: Changes }, request) {
        const person = getSignedInPerson(request);
        const {
          emailAddress,
          explicitEEADataStorageConsentGiven,
          explicitHealthDataConsentGiven,
          explicitPrivacyConsentGiven,
          marketingOptIn,
          ...fields
        } = userInput;
        Object.assign(person, fields);
        const consents = {
          explicitEEADataStorageConsentGiven,
          explicitHealthDataConsentGiven,
          explicitPrivacyConsentGiven,
          marketingOptIn,
        };
        for (const [name, given] of Object.entries(consents)) if (given !== undefined) person.consents[name] = given;
        if (emailAddress) {
          const organisation = findOrganisation(request.world, person);
          sendLink(request.world, 'new-email', { organisation, person, email: emailAddress });
        }
        return true;
      },
    },
    Query: {
      brazeSdkAuthentication: (_root, _args, request) => ({
        brazeJWT: `signature-of-${getSignedInPerson(request).id}`,
      }),
    },
    User: {
      abTestCohorts: () => null,
      activationDate: ({ joined }: Person) => joined,
      authenticationMethod: (_person: Person, _args, { accessToken }) => (accessToken === null ? null : 'SSO'),
      country: ({ country }: Person) => ({ value: country || '0' }),
      created: ({ joined }: Person) => joined,
      department: ({ departmentId }: Person) => attribute(departmentId),
      departmentData: (person: Person, _args, { world }) =>
        findOrganisation(world, person).departments.find(({ id }) => id === person.departmentId) ?? null,
      explicitPrivacyConsentGiven: ({ consents }: Person) =>
        consents.explicitPrivacyConsentGiven ? { value: 'true' } : null,
      group: (person: Person, _args, { world }) => findOrganisation(world, person),
      location: ({ locationId }: Person) => attribute(locationId),
      locationData: (person: Person, _args, { world }) =>
        findOrganisation(world, person).locations.find(({ id }) => id === person.locationId) ?? null,
      onboardingStatus: ({ onboardingStatus }: Person) => attribute(onboardingStatus),
      organisation: (person: Person, _args, { world }) => findOrganisation(world, person),
      permissions: ({ permission }: Person) => attribute(permission),
      qiroEntitlement: ({ entitlements }: Person) => ({ value: entitlements.qiro ? '1' : '0' }),
      state: ({ state }: Person) => ({ value: state ?? '' }),
      userLocale: ({ userLocale }: Person) => attribute(userLocale),
      userType: ({ userType }: Person) => ({ id: userType, name: userType === 1 ? 'employee' : 'plusone' }),
    },
  },
};
