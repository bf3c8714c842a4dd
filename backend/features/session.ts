import { randomUUID } from 'node:crypto';

import type { Person } from '../content/people';
import { ServiceError } from '../errors';
import { inEachWorld, type World } from '../world';
import type { Feature, Request } from './feature';
import { describeOrganisation } from './organisations';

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

export const session: Feature = {
  main: {
    login(credentials: { email: string; password: string; groupId: string }, { world }: Request) {
      const email = credentials.email.trim().toLowerCase();
      const person = world.people.find(
        (one) => one.organisationId === credentials.groupId && one.email.toLowerCase() === email,
      );
      if (person?.password !== credentials.password) throw new ServiceError('InvalidCredentialsError');

      const token = randomUUID();
      sessionsOf(world).set(token, person);
      const organisation = findOrganisation(world, person);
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
    },
    user(_args: unknown, request: Request) {
      const person = getPerson(request);
      const organisation = findOrganisation(request.world, person);
      return {
        id: person.id,
        email: person.email,
        firstName: person.firstName,
        lastName: person.lastName,
        created: person.joined,
        userType: employee,
        group: describeOrganisation(organisation),
        organisation: { subDomain: organisation.subdomain },
      };
    },
  },
};
