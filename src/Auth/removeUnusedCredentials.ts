import { secureRemoveItem, SecureStoreKey } from '@/app/secureStorage';

import { logoutWithUniversalLogin } from './auth0Client/credentials';

/** For a start with nobody signed in: an app that ended in the middle of a sign-in has left them behind. */
export const removeUnusedCredentials = async (): Promise<void> => {
  await secureRemoveItem(SecureStoreKey.UserToken);
  await logoutWithUniversalLogin();
};
