import { randomUUID } from 'node:crypto';

import type { Link } from '../../content/mails';
import type { Organisation } from '../../content/organisations';
import { createPerson } from '../../content/people';
import { ServiceError } from '../../errors';
import { findLink, limitEmailRequests, sendLink, sendMail, redeemLink } from '../../mails';
import type { World } from '../../world';
import type { BackendFeature } from '../feature';
import { findPerson, startLoginSession } from './sessionFeature';

interface Applicant {
  organisation: { id: string };
  registrationMethod: { type: 'OPEN_EMAIL' | 'CLOSED_EMPLOYEE_ID' };
  user: { email: string; identifiers?: { key: string; value: string }[] | null };
}

interface Registration {
  registrationToken: string;
  userData: {
    firstName: string;
    lastName: string;
    password: string;
    departmentId?: string | null;
    locationId?: string | null;
  };
  consentGiven: Record<'explicitEEADataStorage' | 'explicitHealthData' | 'explicitPrivacy' | 'marketing', boolean>;
}

/** Checks the employee id if the organisation uses such ids, and otherwise the domain of the email address. */
const isKnown = ({ domains, employeeIds, groupFileFields }: Organisation, { user }: Applicant) => {
  const email = user.email.trim().toLowerCase();
  return groupFileFields.some(({ fileMappingField }) => fileMappingField !== 'email')
    ? user.identifiers?.some(({ value }) => employeeIds.includes(value.trim())) === true
    : domains.some((domain) => email.endsWith(`@${domain}`));
};

/**
 * Whether the recipient of a registration link already has an account. Without this check, a user who requested two
 * emails could create two accounts.
 */
const hasAccount = (world: World, { email = '', organisationId = '' }: Link) =>
  findPerson(world, { email, groupId: organisationId }) !== undefined;

export const registrationFeature: BackendFeature = {
  main: {
    Query: {
      validateRegistrationSession(_root, { input }: { input: { registrationToken: string } }, { world }) {
        const { link, isExpired } = findLink(world, input.registrationToken, 'registration');
        return { result: link && !isExpired && !hasAccount(world, link) ? 'VALID' : 'INVALID_OR_EXPIRED' };
      },
    },
    Mutation: {
      verifyUserForRegistration(_root, { input }: { input: Applicant }, { world }) {
        const organisation = world.organisations.find(({ id }) => id === input.organisation.id);
        if (!organisation || !isKnown(organisation, input)) return { code: 'USER_NOT_FOUND', success: false };
        const email = input.user.email.trim();
        limitEmailRequests(world, 'registration', email);
        if (findPerson(world, { email, groupId: organisation.id })) {
          const text = `You have an account with this address already. Sign in at “${organisation.name}”.`;
          sendMail(world, { to: email, subject: 'You have an account', text });
        } else {
          sendLink(world, 'registration', { organisation, email });
        }
        return { code: 'SUCCESS', success: true };
      },
      confirmUserAccount(_root, { input }: { input: Registration }, { world }) {
        const link = redeemLink(world, input.registrationToken, 'registration', 'NotFoundError', 'TokenExpiredError');
        if (hasAccount(world, link)) throw new ServiceError('NotFoundError');
        const { email = '', organisationId = '' } = link;
        const { departmentId = null, locationId = null, ...userData } = input.userData;
        const person = createPerson({ ...userData, id: `person-${randomUUID()}`, organisationId, email });
        const { explicitEEADataStorage, explicitHealthData, explicitPrivacy, marketing } = input.consentGiven;
        Object.assign(person, {
          departmentId,
          locationId,
          consents: {
            explicitEEADataStorageConsentGiven: explicitEEADataStorage,
            explicitHealthDataConsentGiven: explicitHealthData,
            explicitPrivacyConsentGiven: explicitPrivacy,
            marketingOptIn: marketing,
          },
        });
        world.people.push(person);
        return { success: true, token: startLoginSession(world, person).token };
      },
    },
  },
};
