import type { Link } from '../../content/mails';
import { ServiceError } from '../../errors';
import { limitEmailRequests, sendLink, redeemLink } from '../../mails';
import type { World } from '../../world';
import type { BackendFeature } from '../feature';
import { changePassword, findOrganisation, findPerson, startLoginSession } from './sessionFeature';

interface Address {
  email: string;
  groupId: string;
}

const getHolder = (world: World, link: Link) => {
  const person = world.people.find(({ id }) => id === link.personId);
  if (!person) throw new ServiceError('NotFoundError');
  return person;
};

/**
 * Emails a link to the user with this email address. The response contains the address even if there is no such user.
 * Otherwise, callers could find out who has an account.
 */
const mailLink = (world: World, kind: Link['kind'], address: Address) => {
  limitEmailRequests(world, kind, address.email);
  const person = findPerson(world, address);
  if (person) sendLink(world, kind, { organisation: findOrganisation(world, person), person });
  return person?.email ?? address.email.trim();
};

export const mailedLinksFeature: BackendFeature = {
  main: {
    Mutation: {
      magicLogin: (_root, address: Address, { world }) => mailLink(world, 'sign-in', address),
      loginWithToken(_root, { token }: { token: string }, { world }) {
        const link = redeemLink(world, token, 'sign-in', 'InvalidCredentialsError', 'TokenExpiredError');
        const person = getHolder(world, link);
        person.lastLogin = new Date().toISOString();
        return startLoginSession(world, person);
      },
      sendPasswordReset: (_root, address: Address, { world }) => mailLink(world, 'new-password', address),
      resetPassword(_root, { passwordToken, password }: { passwordToken: string; password: string }, { world }) {
        const link = redeemLink(world, passwordToken, 'new-password', 'NotFoundError', 'TokenExpiredError');
        changePassword(world, getHolder(world, link), password);
        return true;
      },
      confirmNewUserAndLogin(_root, { rid }: { rid: string }, { world }) {
        const person = getHolder(world, redeemLink(world, rid, 'new-account', 'NotFoundError'));
        person.hasConfirmedEmail = true;
        return startLoginSession(world, person);
      },
      confirmEmailUpdate(_root, { emailToken }: { emailToken: string }, { world }) {
        const link = redeemLink(world, emailToken, 'new-email', 'NotFoundError');
        const person = getHolder(world, link);
        person.email = link.email ?? person.email;
        return true;
      },
      confirmSSOAccount(_root, { rid }: { rid: string }, { world }) {
        getHolder(world, redeemLink(world, rid, 'sso-account', 'NotFoundError')).hasConfirmedEmail = true;
        if (world.identityProvider.refusal === 'EMAIL_VERIFICATION_REQUIRED') world.identityProvider.refusal = null;
        return true;
      },
    },
  },
};
