import { getBoolean, LocalStoreKey, setBoolean } from '@/app/localstorage';
import { logException } from '@/app/logging';
import { AUTH0_AUDIENCE } from '@/env';
import type { Credentials } from '@/platform/contract';

import { getIsAuthenticated } from '../getIsAuthenticated';
import { startSession } from '../startSession';
import { UserAuthenticationMethodOptions } from '../types';
import { identityProvider, saveCredentials } from './credentials';

export const AUTH0_LOGIN_SCOPE = 'read:current_user email openid offline_access';

const begin = async (credentials: Credentials) => {
  // Nobody waits for the disk: it's of no use before the log-out.
  setBoolean(LocalStoreKey.SingleSignOnUsed, true).catch(logException);
  await saveCredentials(credentials);
  await startSession(UserAuthenticationMethodOptions.SSO);
};

/** Signs in on the provider's page. Rejects with the provider's own error, whose message tells callers what to show. */
export const loginWithUniversalLogin = async ({
  authProviderOrganisationId,
}: {
  authProviderOrganisationId: string;
}): Promise<void> => {
  const credentials = await identityProvider.signIn({
    scope: AUTH0_LOGIN_SCOPE,
    audience: AUTH0_AUDIENCE,
    organization: authProviderOrganisationId,
    // Whoever signed in before has signed out since, and this may be somebody else.
    asksAnew: await getBoolean(LocalStoreKey.SingleSignOnUsed),
  });
  await begin(credentials);
};

/** Takes up a sign-in that outlived the app behind its page. Answers whether there was one. */
export const resumeUniversalLogin = async (): Promise<boolean> => {
  const credentials = await identityProvider.resumeSignIn();
  // Meanwhile the person may have found another way in.
  if (!credentials || getIsAuthenticated()) return false;
  await begin(credentials);
  return true;
};
