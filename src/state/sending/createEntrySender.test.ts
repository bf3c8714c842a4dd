import { logIn } from '../../../backend/jest/ask';
import { hurry, seconds } from '../../../backend/jest/hurry';
import { joinWorld } from '../../../backend/jest/joinWorld';
import type { Fault } from '../../../backend/testing';
import { SecureStoreKey } from '@/app/secureStorage';
import { startSession } from '@/Auth';
import { secureStore } from '@/platform/secureStore';

import { client, createEntrySender, getNew, setOffline, setOnline } from '..';
import { graphql } from '../graphql';
import { endSession } from '../session';
import type { Form } from './answerInTime';

const CREATE = graphql(`
  mutation Create($input: CreateCheckInInput!) {
    createCheckIn(input: $input) {
      checkIn {
        id
      }
    }
  }
`);

const LIST = graphql(`
  query List {
    checkIns(first: 10) {
      edges {
        node {
          id
          createdAt
          note
        }
      }
    }
  }
`);

const look = async (context = {}) => {
  const { data } = await client.query({ query: LIST, fetchPolicy: 'no-cache', context });
  return (data?.checkIns?.edges ?? []).flatMap((edge) => edge?.node ?? []);
};

const create = async (note: string, context = {}) => {
  const input = { mood: 'OK' as const, feelingIds: [], note, clientSentAtUtcTimestamp: '' };
  const { data } = await client.mutate({ mutation: CREATE, variables: { input }, context });
  return data?.createCheckIn?.checkIn?.id ?? null;
};

const NOTE = 'Slept badly.';

const createCheckIn = (id: string, minutesAgo: number) => ({
  id,
  createdAt: new Date(Date.now() - minutesAgo * 60_000).toISOString(),
  mood: 'OK' as const,
  feelingIds: [],
  note: NOTE,
});

/** The same was recorded some time ago. The faults begin with the first sending. */
const setUp = async (faults: Fault[], isListDown = false) => {
  const world = await joinWorld();
  await secureStore.set(SecureStoreKey.UserToken, await logIn(world));
  await startSession('CREDENTIALS');
  await world.changePerson('person-maya', { checkIns: [createCheckIn('former', 10)] });
  if (isListDown) await world.setFaults({ operation: 'List', status: 400 });

  let looking: Promise<unknown> | undefined;
  const tellAfterAll = jest.fn();
  const sender = createEntrySender({
    look: (_note: string, context) => look(context),
    before: {
      look: () => {
        const there = look();
        looking = there;
        return there;
      },
      guess: (now, moment) => now.filter(({ createdAt }) => Date.parse(createdAt ?? '') < moment),
    },
    send: async (text, context) => {
      await world.setFaults(...faults);
      return create(text, context);
    },
    find: (now, text, before) => getNew(now, before).find((checkIn) => checkIn.note === text)?.id,
    isSame: (note, earlier) => earlier !== 'Other' && note !== 'Other',
    tellAfterAll,
  });
  sender.prepare();
  await looking?.catch(() => undefined);
  return {
    world,
    tellAfterAll,
    /** Gives the note that was recorded. */
    send: (note = NOTE, form: Form = {}) => sender.send(note, form),
    /** From now on all is well. */
    mend: () => {
      faults = [];
      return world.setFaults();
    },
    getRecorded: async () => (await look()).filter(({ id }) => id !== 'former'),
    getRequests: async () =>
      (await world.journal()).flatMap((entry) => (entry.kind === 'request' ? (entry.operation ?? []) : [])),
  };
};

let stopHurrying: () => void;

beforeEach(() => {
  stopHurrying = hurry();
});

afterEach(() => {
  stopHurrying();
  jest.restoreAllMocks();
  setOnline();
  endSession();
});

test.each<[string, Fault, string[]]>([
  ['a refusal', { refusal: 'Not today.' }, ['List', 'Create']],
  // A status of 500 leaves open whether the entry was recorded, so the list is asked for.
  ['an error of the service', { status: 500 }, ['List', 'Create', 'List']],
])('%s is told at once, although the same was there before', async (_name, fault, requests) => {
  const { send, mend, getRecorded, getRequests } = await setUp([{ operation: 'Create', ...fault }]);
  await expect(send()).rejects.toThrow();
  expect(await getRequests()).toEqual(requests);
  await mend();
  await expect(send()).resolves.toBeDefined();
  expect(await getRecorded()).toHaveLength(1);
});

test.each<[string, Fault]>([
  ['comes after twelve seconds', { slow: seconds(12) }],
  ['is cut off', { cut: true }],
])('what was done counts, although its answer %s', async (_name, fault) => {
  const { send, getRecorded } = await setUp([{ operation: 'Create', ...fault }]);
  const note = await send();
  expect(await getRecorded()).toMatchObject([{ note }]);
});

/** The service gets the request, and the device nothing more of it. */
const loseConnection = () => {
  const { fetch } = globalThis;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (input, init) => {
    const answer = fetch(input, init);
    if (!String(init?.body).includes('mutation Create')) return answer;
    throw new TypeError('Failed to fetch');
  });
};

test('what the service is still at is told as failed, and counts at the second press', async () => {
  const { send, mend, getRecorded } = await setUp([{ operation: 'Create', hold: true }]);
  loseConnection();
  await expect(send()).rejects.toThrow();
  // The sender gives the service half a minute, and a busy machine may take longer than that by the hurried clock.
  stopHurrying();
  const second = send();
  await mend();
  expect(await second).toBe(NOTE);
  expect(await getRecorded()).toMatchObject([{ note: NOTE }]);
});

test('whoever has left gets the true end', async () => {
  const { send, getRecorded } = await setUp([{ operation: 'Create', slow: seconds(12) }]);
  loseConnection();
  expect(await send(NOTE, { isWaitedFor: () => false })).toBe(NOTE);
  expect(await getRecorded()).toHaveLength(1);
});

test('a form that was told of a failure takes it back, although somebody waits elsewhere', async () => {
  const { send, mend, getRecorded } = await setUp([
    { operation: 'Create', cut: true },
    { operation: 'List', hold: true },
  ]);
  // Whoever has left a form waits longer for the truth than whoever is at one.
  const left = send(NOTE, { isWaitedFor: () => false });
  const takeFailureBack = jest.fn(() => true);
  await expect(send(NOTE, { takeFailureBack })).rejects.toThrow();
  await mend();
  await left;
  expect(takeFailureBack).toHaveBeenCalledTimes(1);
  expect(await getRecorded()).toHaveLength(1);
});

test('what has arrived counts, although other words were entered since', async () => {
  const { send, mend, getRecorded } = await setUp([
    { operation: 'Create', cut: true },
    { operation: 'List', status: 400 },
  ]);
  await expect(send()).rejects.toThrow();
  await mend();
  expect(await send('Slept badly, and woke early.')).toBe(NOTE);
  expect(await getRecorded()).toMatchObject([{ note: NOTE }]);
});

test.each<[string, Fault]>([
  ['a gateway that is down', { status: 502 }],
  ['a network that swallows everything', { hold: true }],
])('%s is told within twelve seconds', async (_name, fault) => {
  const { send, mend } = await setUp([fault]);
  const start = Date.now();
  await expect(send()).rejects.toThrow();
  expect(Date.now() - start).toBeLessThan(13_000);
  await mend();
});

test('what could not be looked up is looked up before it would be sent again', async () => {
  const { send, mend, getRecorded } = await setUp([
    { operation: 'Create', cut: true },
    { operation: 'List', status: 400 },
  ]);
  await expect(send()).rejects.toThrow();
  await mend();
  const note = await send();
  expect(await getRecorded()).toMatchObject([{ note }]);
});

test.each(['Slept badly, and woke early.', 'Other'])('after what never arrived, "%s" can be sent', async (next) => {
  const { send, mend, getRecorded } = await setUp([{ operation: 'Create', status: 502 }]);
  await expect(send()).rejects.toThrow();
  await mend();
  expect(await send(next)).toBe(next);
  expect(await getRecorded()).toMatchObject([{ note: next }]);
});

test('what could not leave the device in time is recorded once', async () => {
  const { send, getRecorded } = await setUp([]);
  setOffline();
  await expect(send()).rejects.toMatchObject({ statusCode: 408 });
  setOnline();
  const note = await send();
  expect(await getRecorded()).toMatchObject([{ note }]);
});

test('where the list was down it is sent all the same, and its time tells it from the others', async () => {
  stopHurrying();
  const { send, getRecorded } = await setUp([{ operation: 'Create', cut: true }], true);
  const note = await send();
  expect(await getRecorded()).toMatchObject([{ note }]);
});

test('what another device has recorded since the first look isn’t taken for what got lost', async () => {
  const { world, send } = await setUp([{ operation: 'Create', status: 502 }]);
  jest.setSystemTime(Date.now() + 20 * 60_000);
  await world.changePerson('person-maya', { checkIns: [createCheckIn('other', 10), createCheckIn('former', 30)] });
  await expect(send()).rejects.toThrow();
});

test('what was told as failed and has arrived after all is told once, and another entry comes after it', async () => {
  const { send, mend, tellAfterAll, getRecorded } = await setUp([
    { operation: 'Create', cut: true },
    { operation: 'List', status: 400 },
  ]);
  await expect(send()).rejects.toThrow();
  await mend();
  await expect(send('Other')).resolves.toBe('Other');
  expect(tellAfterAll.mock.calls).toEqual([[expect.any(String), NOTE]]);
  expect((await getRecorded()).map(({ note }) => note)).toEqual(['Other', NOTE]);
});

test('two presses that wait for the first sending make one more of it', async () => {
  const { send, mend, getRecorded } = await setUp([{ operation: 'Create', status: 502 }]);
  await expect(send()).rejects.toThrow();
  await mend();
  expect(await Promise.all([send(), send()])).toEqual([NOTE, NOTE]);
  expect(await getRecorded()).toHaveLength(1);
});
