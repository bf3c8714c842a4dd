import { AUTH0_AUDIENCE } from '@/env';

import { startSession } from '../startSession';
import { UserAuthenticationMethodOptions } from '../types';
import { identityProvider, saveCredentials } from './credentials';

export const AUTH0_LOGIN_SCOPE = 'read:current_user email openid offline_access';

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
  });
  await saveCredentials(credentials);
  await startSession(UserAuthenticationMethodOptions.SSO);
};
