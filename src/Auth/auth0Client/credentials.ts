import { logException } from '@/app/logging';
import { AUTH0_CLIENT_ID, AUTH0_DOMAIN, AUTH0_MIN_TTL_SECONDS, WEB_DOMAIN, WEB_SCHEME } from '@/env';
import { createIdentityProvider } from '@/platform/identityProvider';

import { logout, LogoutReason } from '../logout/logout';

export const identityProvider = createIdentityProvider({ domain: AUTH0_DOMAIN, clientId: AUTH0_CLIENT_ID });

/** The claim of the ID token that tells a first sign-in. The provider adds it under this very name. */
export const firstLoginCustomClaim = `${WEB_SCHEME}://${WEB_DOMAIN}/is_first_login`;

const file = 'auth0Client.ts';

const MINIMUM_SECONDS_LEFT = AUTH0_MIN_TTL_SECONDS || 900;

/** The provider's own words. Any other failure is passing and signs nobody out. */
const REFUSED_RENEWALS = [
  'The credentials renewal failed. CAUSE: Unknown or invalid refresh token.',
  'An error occurred while trying to use the Refresh Token to renew the Credentials.',
];

export const checkIfRefreshTokenError = (error: unknown) =>
  error instanceof Error && REFUSED_RENEWALS.includes(error.message);

/** Forgets the provider's credentials. Never fails. */
export const logoutWithUniversalLogin = async (): Promise<void> => {
  try {
    await identityProvider.clear();
  } catch (error) {
    logException(error, { extra: { file, function: 'logoutWithUniversalLogin' } });
  }
};

const readAccessToken = async (): Promise<string | undefined> => {
  try {
    return (await identityProvider.credentials(MINIMUM_SECONDS_LEFT))?.accessToken;
  } catch (error) {
    if (!checkIfRefreshTokenError(error)) {
      logException(error, { extra: { file, function: 'getCurrentAccessToken' } });
      throw error;
    }
    await logoutWithUniversalLogin();
    void logout({ logOutReason: LogoutReason.SSO_FAILED_SILENT_REFRESH, logOutForced: true });
    return undefined;
  }
};

let reading: Promise<string | undefined> | undefined;

/** Reads that overlap are one: a refresh token works once, and a second renewal with it would sign the person out. */
export const getCurrentAccessToken = (): Promise<string | undefined> => {
  reading ??= readAccessToken().finally(() => {
    reading = undefined;
  });
  return reading;
};

export const getCurrentIdToken = async (): Promise<string | undefined> => {
  try {
    return (await identityProvider.credentials())?.idToken;
  } catch (error) {
    logException(error, { extra: { file, function: 'getCurrentIdToken' } });
    return undefined;
  }
};
