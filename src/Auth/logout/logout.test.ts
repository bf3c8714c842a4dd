import { joinWorld } from '../../../backend/jest/joinWorld';
import { getBoolean, getItem, LocalStoreKey, multiSet } from '@/app/localstorage';
import { SecureStoreKey } from '@/app/secureStorage';
import { cacheFile } from '@/platform/cacheFile';
import { crashReports } from '@/platform/crashReports';
import { keyValueStore } from '@/platform/keyValueStore';
import { productAnalytics } from '@/platform/productAnalytics';
import { secureStore } from '@/platform/secureStore';
import { cache, client } from '@/state';
import { createDrafts } from '@/state/drafts';
import { graphql } from '@/state/graphql';

import { LOGOUT_MUTATION } from '../documents';
import { getIsAuthenticated } from '../getIsAuthenticated';
import { startSession } from '../startSession';

const ME = graphql('query Me { user { id firstName } }');
const writePerson = () => cache.writeQuery({ query: ME, data: { user: { id: '1', firstName: 'Maya' } } });
const variables = { logOutReason: 'user-dropdown-clicked', logOutForced: false };

const signOut = async () =>
  (await client.mutate({ mutation: LOGOUT_MUTATION, variables, fetchPolicy: 'no-cache' })).data?.logout;

beforeEach(async () => {
  cache.restore({ 'FileDownload:rain-en-GB': { __typename: 'FileDownload', id: 'rain-en-GB' } });
  writePerson();
  await secureStore.set(SecureStoreKey.UserToken, 'token');
  await multiSet([
    [LocalStoreKey.GroupId, 'group'],
    [LocalStoreKey.Subdomain, 'harbourpine'],
    [LocalStoreKey.CurrentSearch, 'panic'],
    [LocalStoreKey.InAppSelectedLanguage, 'de-DE'],
  ]);
  await startSession('CREDENTIALS');
});

afterEach(() => jest.restoreAllMocks());

test('nothing of a person stays but the downloads and the choices for the device', async () => {
  const track = jest.spyOn(productAnalytics, 'track');
  const getDraft = createDrafts(() => ({ note: '' }));
  getDraft().note = 'Slept badly.';
  expect(await signOut()).toBe(true);

  expect(getIsAuthenticated()).toBe(false);
  expect(Object.keys(cache.extract())).toEqual(['FileDownload:rain-en-GB']);
  expect(JSON.parse((await cacheFile.read())!)).toEqual({ owner: expect.any(String), ...cache.extract() });
  expect(await secureStore.get(SecureStoreKey.UserToken)).toBeNull();
  expect(await keyValueStore.keys()).toEqual([LocalStoreKey.InAppSelectedLanguage, 'last-cache-owner']);
  expect(track.mock.calls).toEqual([['logout-successful', variables]]);

  expect(await signOut()).toBe(false);
  expect(track).toHaveBeenCalledTimes(1);
  writePerson();
  expect(getDraft().note).toBe('');
});

test('a step that fails is reported, and the rest is cleaned up all the same', async () => {
  const report = jest.spyOn(crashReports, 'captureException');
  jest.spyOn(keyValueStore, 'removeMany').mockRejectedValueOnce(new Error('The disk is full.'));
  expect(await signOut()).toBe(false);
  expect(report).toHaveBeenCalledTimes(1);
  expect(Object.keys(cache.extract())).toEqual(['FileDownload:rain-en-GB']);
});

test('somebody who came through single sign-on leaves the token of a password alone, and is noted', async () => {
  await startSession('SSO');
  await signOut();
  expect(await getBoolean(LocalStoreKey.SingleSignOnUsed)).toBe(true);
  expect(await secureStore.get(SecureStoreKey.UserToken)).toBe('token');
  expect(await getItem(LocalStoreKey.GroupId)).toBeNull();
});

test('a late answer is not written into the next session', async () => {
  const world = await joinWorld();
  await world.setFaults({ slow: 100 });
  const late = client.query({ query: ME, fetchPolicy: 'network-only' });
  await signOut();
  await expect(late).rejects.toThrow('signed out');
  await new Promise((resolve) => setTimeout(resolve, 150));
  expect(cache.readQuery({ query: ME })).toBeNull();
});
