import { connectAppToTestBackend } from '../../backend/jest/connectAppToTestBackend';
import { clear, getItem, LocalStoreKey, multiGet, multiSet } from '@/app/localstorage';
import { getIsAuthenticated } from '@/Auth';
import { productAnalytics } from '@/platform/productAnalytics';
import { cache } from '@/state';

import type { SignInScreenContext } from './handleAuthResponse';
import { handleSignUpRedirection } from './handleSignUpRedirection';

const tracked = jest.spyOn(productAnalytics, 'track').mockImplementation();

// Each test starts without a signed-in user.
beforeEach(() => void cache.restore({}));

test('signs the user in with an email confirmation link only once', async () => {
  await connectAppToTestBackend({ links: [{ token: 'rid-1', personId: 'person-ruben', kind: 'new-account' }] });
  await clear();
  const setParams = jest.fn();
  const errors: string[] = [];
  const screen: SignInScreenContext = {
    route: { params: { rid: 'rid-1' } },
    navigation: { dispatch: jest.fn(), setParams },
    isHaldenCrestGroup: false,
    setLoginErrorWithTranslation: (key) => errors.push(key),
    identifyFeatureFlagUser: async () => undefined,
  };

  await handleSignUpRedirection(screen);
  expect(getIsAuthenticated()).toBe(true);
  expect(await getItem(LocalStoreKey.GroupId)).toBe('organisation-harbourpine');
  expect(await getItem(LocalStoreKey.Subdomain)).toBe('harbourpine');
  expect(tracked.mock.lastCall).toMatchObject(['login-successful', { subdomain: 'unknown-subdomain' }]);

  await handleSignUpRedirection(screen);
  expect(errors.at(-1)).toBe('login.errors.not_found');
  expect(setParams).toHaveBeenCalledWith({ rid: undefined });
});

test('replaces the stored organisation when an email confirmation link belongs to another organisation', async () => {
  await connectAppToTestBackend({ links: [{ token: 'rid-1', personId: 'person-leila', kind: 'new-account' }] });
  await multiSet([
    [LocalStoreKey.GroupId, 'organisation-harbourpine'],
    [LocalStoreKey.Subdomain, 'harbourpine'],
  ]);
  const identifyFeatureFlagUser = jest.fn(async () => undefined);
  await handleSignUpRedirection({
    route: { params: { rid: 'rid-1' } },
    navigation: { dispatch: jest.fn(), setParams: jest.fn() },
    isHaldenCrestGroup: false,
    setLoginErrorWithTranslation: jest.fn(),
    identifyFeatureFlagUser,
  });
  const stored = await multiGet([LocalStoreKey.GroupId, LocalStoreKey.Subdomain]);
  expect(stored.map(([, value]) => value)).toEqual(['organisation-copperlane', 'copperlane']);
  expect(identifyFeatureFlagUser).toHaveBeenCalledWith(expect.objectContaining({ subdomain: 'copperlane' }));
});
