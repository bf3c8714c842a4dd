import { randomUUID } from 'node:crypto';

import type { Person } from '../content/people';
import { ServiceError } from '../errors';
import { inEachWorld, type World } from '../world';
import type { Feature, Request } from './feature';

const sessionsOf = inEachWorld(() => new Map<string, Person>());

/** The person whose token came with the request. */
export const getPerson = ({ world, token }: Request): Person => {
  const person = token === null ? undefined : sessionsOf(world).get(token);
  if (!person) throw new ServiceError('UnauthorizedError');
  return person;
};

const findOrganisation = (world: World, { organisationId }: Person) => {
  const organisation = world.organisations.find(({ id }) => id === organisationId);
  if (!organisation) throw new Error(`No organisation has the id ${organisationId}.`);
  return organisation;
};

const employee = { id: 1, name: 'employee' };

const startSession = (world: World, person: Person) => {
  const organisation = findOrganisation(world, person);
  const token = randomUUID();
  sessionsOf(world).set(token, person);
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
    departmentId: null,
    departmentName: null,
    locationId: null,
    locationName: null,
    userType: employee,
    userTraits: null,
    permissions: null,
    abTestCohorts: null,
    isLineManager: false,
    qiroEntitlement: { value: '1' },
  };
};

export const session: Feature = {
  main: {
    Query: { user: (_root, _args, request) => getPerson(request) },
    Mutation: {
      login(_root, credentials: { email: string; password: string; groupId: string }, { world }) {
        const email = credentials.email.trim().toLowerCase();
        const person = world.people.find(
          (one) => one.organisationId === credentials.groupId && one.email.toLowerCase() === email,
        );
        if (person?.password !== credentials.password) throw new ServiceError('InvalidCredentialsError');
        return startSession(world, person);
      },
    },
    User: {
      created: ({ joined }: Person) => joined,
      userType: () => employee,
      group: (person: Person, _args, { world }) => findOrganisation(world, person),
      organisation: (person: Person, _args, { world }) => findOrganisation(world, person),
    },
  },
};
