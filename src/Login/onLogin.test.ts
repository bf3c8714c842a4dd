import { joinWorld } from '../../backend/jest/joinWorld';
import { LocalStoreKey, setItem } from '@/app/localstorage';
import { USER_AUTH_IS_AUTHENTICATED_QUERY } from '@/Auth';
import { cacheFile } from '@/platform/cacheFile';
import { secureStore } from '@/platform/secureStore';
import { client, initializeCache } from '@/state';
import { graphql } from '@/state/graphql';

import { onLogin } from './onLogin';

const credentials = { emailAddress: 'maya@harbourpine.example', password: 'calm-waters-7' };
const ME = graphql('query Me { user { id firstName } }');

const isSignedIn = () => client.readQuery({ query: USER_AUTH_IS_AUTHENTICATED_QUERY })?.app?.authenticated;

beforeEach(() => setItem(LocalStoreKey.GroupId, 'organisation-harbourpine'));

test('a refused sign-in names its text and leaves nobody signed in', async () => {
  const world = await joinWorld();
  expect(await onLogin({ ...credentials, password: 'stormy-waters-7' })).toBe('login.errors.invalid_credentials');

  await world.setFaults({ status: 503 });
  expect(await onLogin(credentials)).toBe('login.errors.default');
  expect(isSignedIn()).toBeUndefined();
});

test('a sign-in lasts: its requests carry the token, and the stored cache never does', async () => {
  const world = await joinWorld();
  await initializeCache();
  expect(await onLogin(credentials)).toBeNull();
  expect(isSignedIn()).toBe(true);

  const { data } = await client.query({ query: ME });
  expect(data?.user?.firstName).toBe('Maya');
  const token = await secureStore.get('token');
  expect((await world.journal()).at(-1)).toMatchObject({
    operation: 'Me',
    headers: { 'x-api-key': token, 'x-user-locale': 'en-GB', 'apollographql-client-name': 'mobile' },
  });

  await new Promise((resolve) => setTimeout(resolve, 1100));
  const stored = await cacheFile.read();
  expect(stored).toContain('Maya');
  expect(stored).not.toContain(token);
});
