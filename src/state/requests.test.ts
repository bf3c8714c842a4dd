import { settings } from '../../backend/content/settings';
import { joinWorld } from '../../backend/jest/joinWorld';
import type { RequestEntry } from '../../backend/journal';
import { LocalStoreKey, setItem } from '@/app/localstorage';
import { SecureStoreKey } from '@/app/secureStorage';
import { getIsAuthenticated, startSession } from '@/Auth';
import { crashReports } from '@/platform/crashReports';
import { secureStore } from '@/platform/secureStore';
import { login } from '@/Services';

import { cache, client, ClientTypes, setOffline, setOnline } from '.';
import { getStatusCode } from './errors';
import { gatewayGraphql, graphql } from './graphql';

const ME = graphql('query Me { user { id firstName } }');
const PING = graphql('mutation Ping { ping }');
const PRACTITIONERS = gatewayGraphql(`
  query Practitioners($after: String) {
    practitioners(first: 10, after: $after) { count edges { cursor node { id } } pageInfo { endCursor hasNextPage } }
  }
`);

const signIn = async (description?: Parameters<typeof joinWorld>[0]) => {
  const world = await joinWorld(description);
  const result = await login({
    emailAddress: 'maya@harbourpine.example',
    password: 'calm-waters-7',
    groupId: 'organisation-harbourpine',
  });
  if (!('token' in result)) throw new Error(result.error);
  await secureStore.set(SecureStoreKey.UserToken, result.token);
  await startSession('CREDENTIALS');
  const requests = async () =>
    (await world.journal()).filter((entry): entry is RequestEntry => entry.kind === 'request').slice(1);
  return { world, token: result.token, requests };
};

const askForMe = () => client.query({ query: ME, fetchPolicy: 'network-only' });

afterEach(() => {
  setOnline();
  jest.restoreAllMocks();
});

test('each road has its own headers', async () => {
  const { requests, token } = await signIn();
  await setItem(LocalStoreKey.UserInteractionSessionId, 'session-1');
  await askForMe();
  await client.query({ query: PRACTITIONERS, context: { clientName: ClientTypes.BE_GATEWAY } });

  const [main, gateway] = await requests();
  expect(main).toMatchObject({
    endpoint: 'main',
    headers: {
      'x-api-key': token,
      'x-user-locale': 'en-GB',
      'x-interaction-session': 'session-1',
      'x-client-os': 'android',
    },
  });
  expect(main?.headers).not.toHaveProperty('x-request-id');
  expect(gateway).toMatchObject({
    endpoint: 'gateway',
    headers: { 'x-api-key': token, 'x-request-id': expect.stringMatching(/^[\da-z]{1,9}$/) },
  });
  expect(gateway?.headers).not.toHaveProperty('x-interaction-session');
  expect(gateway?.headers).not.toHaveProperty('x-client-os');
});

test('the next page of practitioners is added, and the first one replaces them', async () => {
  await signIn();
  const fetchPage = async (after?: string) => {
    const options = { query: PRACTITIONERS, context: { clientName: ClientTypes.BE_GATEWAY } } as const;
    await client.query({ ...options, variables: { after }, fetchPolicy: 'network-only' });
    return cache.readQuery({ query: PRACTITIONERS })?.practitioners;
  };
  const first = await fetchPage();
  expect(first).toMatchObject({ count: 14, pageInfo: { hasNextPage: true } });
  const whole = await fetchPage(first?.pageInfo?.endCursor ?? '');
  expect(whole?.edges).toHaveLength(14);
  expect((await fetchPage())?.edges).toHaveLength(10);
});

test('a queued request leaves with the token of the moment, and what ran out of time never leaves', async () => {
  const { requests } = await signIn();
  setOffline();
  const late = client.mutate({ mutation: PING, context: { timeout: 50 } });
  await expect(late).rejects.toMatchObject({ statusCode: 408 });
  const queued = askForMe();
  await secureStore.set(SecureStoreKey.UserToken, 'newer-token');
  setOnline();
  await expect(queued).rejects.toThrow('Unauthorized');

  expect(await requests()).toMatchObject([{ operation: 'Me', headers: { 'x-api-key': 'newer-token' } }]);
});

test('queries are tried again, a change that may have arrived is not, and each failed attempt is reported', async () => {
  const { world, requests } = await signIn();
  const report = jest.spyOn(crashReports, 'captureException');
  await world.setFaults({ status: 503, times: 2 });
  await expect(askForMe()).resolves.toMatchObject({ data: { user: { firstName: 'Maya' } } });
  expect(report).toHaveBeenCalledTimes(2);

  await world.setFaults({ status: 503, times: 1 });
  const error: unknown = await client.mutate({ mutation: PING }).catch((reason: unknown) => reason);
  expect(getStatusCode(error)).toBe(503);
  expect((await requests()).map(({ operation }) => operation)).toEqual(['Me', 'Me', 'Me', 'Ping']);
  expect(report).toHaveBeenCalledTimes(3);
});

test('ten requests refused for one token make one sign-out, and the gateway makes none', async () => {
  const { world } = await signIn();
  await world.setFaults({ refuseToken: true });
  await client
    .query({ query: PRACTITIONERS, context: { clientName: ClientTypes.BE_GATEWAY }, fetchPolicy: 'network-only' })
    .catch(() => undefined);
  expect(getIsAuthenticated()).toBe(true);

  const clear = jest.spyOn(cache, 'restore');
  await Promise.allSettled(Array.from({ length: 10 }, askForMe));
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(getIsAuthenticated()).toBe(false);
  expect(clear).toHaveBeenCalledTimes(1);
});

test('a token grows old unless a ping prolongs it', async () => {
  await signIn({ settings: { ...settings, tokenLifetime: 600 } });
  const wait = () => new Promise((resolve) => setTimeout(resolve, 400));
  await wait();
  await client.mutate({ mutation: PING });
  await wait();
  await expect(askForMe()).resolves.toBeDefined();
  await wait();
  await expect(askForMe()).rejects.toThrow('Access token expired');
});
