import { logIn } from '../../backend/jest/ask';
import { hurry, seconds } from '../../backend/jest/hurry';
import { joinWorld } from '../../backend/jest/joinWorld';
import type { Fault } from '../../backend/testing';
import { SecureStoreKey } from '@/app/secureStorage';
import { startSession } from '@/Auth';
import { secureStore } from '@/platform/secureStore';

import { client, createSender, getNew, setOffline, setOnline } from '.';
import { graphql } from './graphql';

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
          note
        }
      }
    }
  }
`);

const look = async () => {
  const { data } = await client.query({ query: LIST, fetchPolicy: 'no-cache' });
  return (data?.checkIns?.edges ?? []).flatMap((edge) => edge?.node ?? []);
};

const create = async (note: string, context = {}) => {
  const input = { mood: 'OK' as const, feelingIds: [], note, clientSentAtUtcTimestamp: '' };
  const { data } = await client.mutate({ mutation: CREATE, variables: { input }, context });
  return data?.createCheckIn?.checkIn?.id;
};

/** The faults begin with the first sending. */
const setUp = async (...faults: Fault[]) => {
  const world = await joinWorld();
  await secureStore.set(SecureStoreKey.UserToken, await logIn(world));
  await startSession('CREDENTIALS');
  const note = 'Slept badly.';
  await create(note);

  const sendNote = createSender({
    look,
    send: async (text: string, context) => {
      await world.setFaults(...faults);
      return create(text, context);
    },
    find: (now, before, text) => getNew(now, before).find((checkIn) => checkIn.note === text)?.id,
  });
  return {
    send: () => sendNote(note),
    /** From now on all is well. */
    mend: () => {
      faults = [];
      return world.setFaults();
    },
    getRecorded: async () => (await look()).filter((checkIn) => checkIn.note === note).slice(0, -1),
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
});

test.each<[string, Fault]>([
  ['a refusal', { refusal: 'Not today.' }],
  ['an error of the service', { status: 500 }],
])('%s is told at once, although the same was there before', async (_name, fault) => {
  const { send, mend, getRecorded, getRequests } = await setUp({ operation: 'Create', ...fault });
  await expect(send()).rejects.toThrow();
  expect((await getRequests()).slice(-2)).toEqual(['List', 'Create']);
  await mend();
  await expect(send()).resolves.toBeDefined();
  expect(await getRecorded()).toHaveLength(1);
});

test.each<[string, Fault]>([
  ['comes after twelve seconds', { slow: seconds(12) }],
  ['is cut off', { cut: true }],
])('what was done counts, although its answer %s', async (_name, fault) => {
  const { send, getRecorded } = await setUp({ operation: 'Create', ...fault });
  const id = await send();
  expect(await getRecorded()).toMatchObject([{ id }]);
});

test('what the service is still at when the connection breaks is waited for', async () => {
  const { send, getRecorded } = await setUp({ operation: 'Create', slow: seconds(12) });
  const { fetch } = globalThis;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (input, init) => {
    const answer = fetch(input, init);
    if (!String(init?.body).includes('mutation Create')) return answer;
    throw new TypeError('Failed to fetch');
  });
  const id = await send();
  expect(await getRecorded()).toMatchObject([{ id }]);
});

test('what could not be looked up is looked up before it would be sent again', async () => {
  const { send, mend, getRecorded } = await setUp(
    { operation: 'Create', cut: true },
    { operation: 'List', status: 400 },
  );
  await expect(send()).rejects.toThrow('terminated');
  await mend();
  const id = await send();
  expect(await getRecorded()).toMatchObject([{ id }]);
});

test('what never arrived can be sent again', async () => {
  const { send, mend, getRecorded } = await setUp({ operation: 'Create', status: 502 });
  await expect(send()).rejects.toMatchObject({ statusCode: 502 });
  await mend();
  const id = await send();
  expect(await getRecorded()).toMatchObject([{ id }]);
});

test('what never left the device fails without another look', async () => {
  const lookNowhere = jest.fn(async () => []);
  const send = createSender({
    look: lookNowhere,
    send: (text: string, context) => {
      setOffline();
      return create(text, context);
    },
    find: () => undefined,
  });
  await expect(send('Slept well.')).rejects.toMatchObject({ statusCode: 408 });
  expect(lookNowhere).toHaveBeenCalledTimes(1);
});
