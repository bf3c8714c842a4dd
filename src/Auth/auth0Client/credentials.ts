import { logException } from '@/app/logging';
import { AUTH0_MIN_TTL_SECONDS } from '@/env';
import { LogoutReason } from '@/Services/Login/vocabulary';

import { logout } from '../logout/logout';
import { file, identityProvider } from './provider';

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
