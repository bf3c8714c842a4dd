import { secureRemoveItem, SecureStoreKey } from '@/app/secureStorage';
import { ifAlone } from '@/platform/windows';

import { logoutWithUniversalLogin } from './auth0Client/credentials';
import { getIsAuthenticated } from './getIsAuthenticated';
import { finishBeforeNext } from './logout/removals';

const remove = async () => {
  if (getIsAuthenticated()) return;
  await secureRemoveItem(SecureStoreKey.UserToken);
  await logoutWithUniversalLogin();
};

/** Where nobody is signed in, an app that ended in the middle of a sign-in has left them behind. */
export const removeUnusedCredentials = (): Promise<void> => finishBeforeNext(ifAlone(remove));
