import { createHmac, randomUUID } from 'node:crypto';

import type { Person } from './content/people';
import type { World } from './world';

type Kind = 'session' | 'access' | 'refresh';

/** Only whoever knows the password could make one up, and they can sign in anyway. */
const sign = (world: World, { password }: Person, claims: string) =>
  createHmac('sha256', password).update(`${world.id} ${claims}`).digest('base64url');

/** It says whose it is, so that it's still known when the back end was started anew. */
export const createToken = (world: World, kind: Kind, person: Person) => {
  const claims = [kind, person.id, Date.now(), randomUUID()].join('/');
  return `${claims}~${sign(world, person, claims)}`;
};

/** Finds who got a token before this world began. Of its own tokens the world itself knows which are good. */
export const readEarlierToken = (world: World, kind: Kind, token: string) => {
  const [claims = '', signature] = token.split('~');
  const [itsKind, personId, time] = claims.split('/');
  const issuedAt = Number(time);
  const person = world.people.find(({ id }) => id === personId);
  const isGood = person && itsKind === kind && issuedAt < world.beganAt && signature === sign(world, person, claims);
  return isGood ? { person, issuedAt } : undefined;
};
