import { secureRemoveItem, SecureStoreKey } from '@/app/secureStorage';

import { logoutWithUniversalLogin } from './auth0Client/credentials';
import { getIsAuthenticated } from './getIsAuthenticated';

/** Where nobody is signed in, an app that ended in the middle of a sign-in has left them behind. */
export const removeUnusedCredentials = async (): Promise<void> => {
  if (getIsAuthenticated()) return;
  await secureRemoveItem(SecureStoreKey.UserToken);
  await logoutWithUniversalLogin();
};
