import { connectAppToTestBackend } from '../../../backend/jest/connectAppToTestBackend';
import { getItem, LocalStoreKey } from '@/app/localstorage';
import { getIsAuthenticated, startSession } from '@/Auth';
import { SecureStoreKey, secureSetItem } from '@/app/secureStorage';
import { login } from '@/Services';
import { cache, client } from '@/state';
import { graphql } from '@/state/graphql';

import getUserLocale from '../locale/userLocale';
import { changeAppLanguage } from './changeAppLanguage';

const ME = graphql('query Me { user { id firstName userLocale { value } } }');

const signIn = async () => {
  const world = await connectAppToTestBackend();
  const result = await login({
    emailAddress: 'maya@harbourpine.example',
    password: 'calm-waters-7',
    groupId: 'organisation-harbourpine',
  });
  if ('token' in result) await secureSetItem(SecureStoreKey.UserToken, result.token);
  await startSession('CREDENTIALS');
  return world;
};

const readServiceLocale = async () =>
  (await client.query({ query: ME, fetchPolicy: 'network-only' })).data?.user?.userLocale?.value;

test('changes the app language without logging the user out', async () => {
  await signIn();
  await readServiceLocale();
  expect(await changeAppLanguage('en-US', 'en-GB')).toBe(true);
  expect(getUserLocale()).toBe('en-US');
  expect(getIsAuthenticated()).toBe(true);
  expect(Object.keys(cache.extract())).toEqual(['ROOT_QUERY']);
  expect(await getItem(LocalStoreKey.InAppSelectedLanguage)).toBe('en-US');
  expect(await readServiceLocale()).toBe('en-US');
});

test('restores the previous app language when the language change fails', async () => {
  const world = await signIn();
  await changeAppLanguage('en-GB', 'en-US');
  await world.setFaults({ operation: 'LogEvent', status: 400 }, { operation: 'userLocaleQuery', slow: 100, times: 1 });
  expect(await changeAppLanguage('en-AU', 'en-GB')).toBe(false);
  expect(getUserLocale()).toBe('en-GB');
  expect(await getItem(LocalStoreKey.InAppSelectedLanguage)).toBe('en-GB');
  expect(await readServiceLocale()).toBe('en-GB');
});
