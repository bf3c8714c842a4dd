import { secureRemoveItem, SecureStoreKey } from '@/app/secureStorage';
import { runIfOnlyBrowserWindow } from '@/platform/runIfOnlyBrowserWindow';

import { logoutWithUniversalLogin } from './auth0Client/credentials';
import { getIsAuthenticated } from './getIsAuthenticated';
import { makeNextSignInWaitFor } from './logout/removals';

const remove = async () => {
  if (getIsAuthenticated()) return;
  await secureRemoveItem(SecureStoreKey.UserToken);
  await logoutWithUniversalLogin();
};

/** Removes credentials that are left over from a sign-in during which the app ended. */
export const removeUnusedCredentials = (): Promise<void> => makeNextSignInWaitFor(runIfOnlyBrowserWindow(remove));
