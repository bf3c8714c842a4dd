import { logIn } from '../../../../backend/jest/ask';
import { hurry } from '../../../../backend/jest/hurry';
import { joinWorld } from '../../../../backend/jest/joinWorld';
import { LocalStoreKey, setItem } from '@/app/localstorage';
import { SecureStoreKey } from '@/app/secureStorage';
import { getIsAuthenticated, startSession } from '@/Auth';
import { secureStore } from '@/platform/secureStore';

import { createPasswordChange } from './changePassword';

test('a new password signs in again although there is no connection for twelve seconds after it', async () => {
  const stopHurrying = hurry();
  const world = await joinWorld();
  const token = await logIn(world);
  await secureStore.set(SecureStoreKey.UserToken, token);
  await setItem(LocalStoreKey.GroupId, 'organisation-harbourpine');
  await startSession('CREDENTIALS');

  const { fetch } = globalThis;
  let connectedFrom = 0;
  globalThis.fetch = async (input, init) => {
    if (String(init?.body).includes('mutation UpdateUserPassword')) {
      await fetch(input, init);
      connectedFrom = Date.now() + 12_000;
    }
    if (Date.now() < connectedFrom) throw new TypeError('Failed to fetch');
    return fetch(input, init);
  };
  await createPasswordChange()({ currentPassword: 'calm-waters-7', newPassword: 'Calm-waters-8' });

  const newToken = await secureStore.get(SecureStoreKey.UserToken);
  expect(newToken).not.toBe(token);
  expect(getIsAuthenticated()).toBe(true);
  expect(await logIn(world, undefined, 'Calm-waters-8')).toBeTruthy();
  stopHurrying();
});
