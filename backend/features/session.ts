import { randomUUID } from 'node:crypto';

import type { Link } from '../content/links';
import type { Person } from '../content/people';
import { ServiceError } from '../errors';
import { findPersonByAccessToken } from '../vendors/identityProvider';
import { inEachWorld, type World } from '../world';
import type { Feature, Request } from './feature';

interface Session {
  person: Person;
  freshUntil: number;
}

const WRONG_PASSWORDS = 5;

const sessionsOf = inEachWorld(() => new Map<string, Session>());
const wrongPasswordsOf = inEachWorld(() => new Map<Person, number>());

const getSession = ({ world, token }: Request): Session => {
  const session = token === null ? undefined : sessionsOf(world).get(token);
  if (!session) throw new ServiceError('UnauthorizedError');
  if (session.freshUntil < Date.now()) throw new ServiceError('Access token expired');
  return session;
};

/** The person whose token came with the request. */
export const getPerson = (request: Request): Person =>
  request.accessToken === null
    ? getSession(request).person
    : findPersonByAccessToken(request.world, request.accessToken);

export const findOrganisation = (world: World, { organisationId }: Person) => {
  const organisation = world.organisations.find(({ id }) => id === organisationId);
  if (!organisation) throw new Error(`No organisation has the id ${organisationId}.`);
  return organisation;
};

const startSession = (world: World, person: Person) => {
  const organisation = findOrganisation(world, person);
  const department = organisation.departments.find(({ id }) => id === person.departmentId);
  const location = organisation.locations.find(({ id }) => id === person.locationId);
  const token = randomUUID();
  sessionsOf(world).set(token, { person, freshUntil: Date.now() + world.settings.tokenLifetime });
  return {
    id: person.id,
    token,
    email: person.email,
    firstName: person.firstName,
    lastName: person.lastName,
    createdAt: person.joined,
    activationDate: person.joined,
    groupId: organisation.id,
    groupName: organisation.name,
    subdomain: organisation.subdomain,
    clientTier: 'standard',
    departmentId: department?.id ?? null,
    departmentName: department?.name ?? null,
    locationId: location?.id ?? null,
    locationName: location?.name ?? null,
    userType: { id: person.userType, name: person.userType === 1 ? 'employee' : 'plusone' },
    userTraits: null,
    permissions: person.permission && { value: person.permission },
    abTestCohorts: null,
    isLineManager: person.isLineManager,
    qiroEntitlement: { value: person.entitlements.qiro ? '1' : '0' },
  };
};

/** Takes a mailed link, which then is used up. */
const useLink = (world: World, token: string, kind: Link['kind'], refusal: string) => {
  const index = world.links.findIndex((link) => link.token === token && link.kind === kind);
  const [link] = index < 0 ? [] : world.links.splice(index, 1);
  const person = world.people.find(({ id }) => id === link?.personId);
  if (!link || !person) throw new ServiceError(refusal);
  return { link, person };
};

export const session: Feature = {
  main: {
    Mutation: {
      login(_root, credentials: { email: string; password: string; groupId: string }, { world }) {
        const email = credentials.email.trim().toLowerCase();
        const person = world.people.find(
          (one) => one.organisationId === credentials.groupId && one.email.toLowerCase() === email,
        );
        if (!person) throw new ServiceError('InvalidCredentialsError');
        const wrongPasswords = wrongPasswordsOf(world);
        const wrong = wrongPasswords.get(person) ?? 0;
        if (wrong >= WRONG_PASSWORDS) throw new ServiceError('AccountLockedError');
        if (person.password !== credentials.password) {
          wrongPasswords.set(person, wrong + 1);
          throw new ServiceError('InvalidCredentialsError');
        }
        wrongPasswords.delete(person);
        return startSession(world, person);
      },
      loginWithToken: (_root, { token }: { token: string }, { world }) =>
        startSession(world, useLink(world, token, 'sign-in', 'TokenExpiredError').person),
      confirmNewUserAndLogin: (_root, { rid }: { rid: string }, { world }) =>
        startSession(world, useLink(world, rid, 'new-account', 'NotFoundError').person),
      confirmEmailUpdate(_root, { emailToken }: { emailToken: string }, { world }) {
        const { link, person } = useLink(world, emailToken, 'new-email', 'NotFoundError');
        person.email = link.email ?? person.email;
        return true;
      },
      ping(_root, _args, request) {
        if (request.accessToken !== null) getPerson(request);
        else getSession(request).freshUntil = Date.now() + request.world.settings.tokenLifetime;
        return true;
      },
    },
    Query: { user: (_root, _args, request) => getPerson(request) },
  },
};
