import { logIn } from '../../backend/jest/ask';
import { fastForward } from '../../backend/jest/fastForward';
import { joinWorld } from '../../backend/jest/joinWorld';
import { waitUntil } from '../../backend/jest/waitUntil';
import type { Fault } from '../../backend/testing';
import { SecureStoreKey } from '@/app/secureStorage';
import { startSession } from '@/Auth';
import { secureStore } from '@/platform/secureStore';

import { client } from './client';
import { graphql } from './graphql';
import { recoverQueries, retryWithQueries } from './recoverQueries';

const ME = graphql('query Me { user { id firstName } }');
const ANOTHER_MINUTE_MS = 60_000;

let stop: () => void;

beforeAll(() => {
  stop = fastForward();
  recoverQueries();
});
afterAll(() => stop());

/** Mounts a query whose requests fail, and waits for its error. */
const watchFailingQuery = async (fault: Fault) => {
  const world = await joinWorld();
  await secureStore.set(SecureStoreKey.UserToken, await logIn(world));
  await startSession('CREDENTIALS');
  await world.setFaults({ operation: 'Me', ...fault });
  const states: string[] = [];
  const subscription = client
    .watchQuery({ query: ME, fetchPolicy: 'network-only', notifyOnNetworkStatusChange: true })
    .subscribe(({ data, error, loading }) => {
      const state = loading ? 'loading' : error ? 'error' : `Hello, ${data?.user?.firstName}`;
      if (state !== states.at(-1)) states.push(state);
    });
  await waitUntil('the query has failed', () => states.includes('error'));
  return {
    states,
    endFaults: () => world.setFaults(),
    countRequests: async () => {
      const journal = await world.journal();
      return journal.filter((entry) => entry.kind === 'request' && entry.operation === 'Me').length;
    },
    unmount: () => subscription.unsubscribe(),
  };
};

test.each<[string, Fault]>([
  ['an unavailable server', { status: 503 }],
  ['an unexpected error of the server', { refusal: 'Cannot read properties of undefined' }],
])('refetches a query that failed because of %s, and keeps the error visible until then', async (_name, fault) => {
  const { states, endFaults, unmount } = await watchFailingQuery(fault);
  await new Promise((resolve) => setTimeout(resolve, ANOTHER_MINUTE_MS));
  await endFaults();
  await waitUntil('the query has recovered', () => states.includes('Hello, Maya'));
  expect(states).toEqual(['loading', 'error', 'Hello, Maya']);
  unmount();
});

test.each<[string, Fault, number]>([
  ['with growing pauses', { refusal: 'InternalServerError' }, 12],
  ['not at all after a refusal', { refusal: 'NotFoundError' }, 1],
])('refetches a failed query %s', async (_name, fault, maxCount) => {
  const { countRequests, unmount } = await watchFailingQuery(fault);
  await new Promise((resolve) => setTimeout(resolve, 5 * ANOTHER_MINUTE_MS));
  expect(await countRequests()).toBeLessThanOrEqual(maxCount);
  unmount();
});

test('retries a failed page once, unless it was cancelled', async () => {
  const [retry, cancelled] = [jest.fn(), jest.fn()];
  retryWithQueries(retry);
  retryWithQueries(cancelled)();
  await new Promise((resolve) => setTimeout(resolve, 2 * ANOTHER_MINUTE_MS));
  expect(retry).toHaveBeenCalledTimes(1);
  expect(cancelled).not.toHaveBeenCalled();
});
