import { logException } from '@/app/logging';
import { AUTH0_CLIENT_ID, AUTH0_DOMAIN, AUTH0_MIN_TTL_SECONDS, WEB_DOMAIN, WEB_SCHEME } from '@/env';
import type { Credentials } from '@/platform/contract';
import { createIdentityProvider } from '@/platform/identityProvider';
import { getSession, inEachSession } from '@/state/session';

import { logout, LogoutReason } from '../logout/logout';
import { finishBeforeNext, waitForRemovals } from '../logout/removals';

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
export const logoutWithUniversalLogin = (): Promise<void> =>
  finishBeforeNext(
    identityProvider
      .clear()
      .catch((error: unknown) => logException(error, { extra: { file, function: 'logoutWithUniversalLogin' } })),
  );

/** In seconds. A token that ends on its way to the service would sign the person out. */
const SHORTEST_LIFE = 60;

/** In milliseconds. So long a request waits for a younger token where the old one still does. */
const PATIENCE = 3000;

interface Renewal {
  old: Credentials;
  end: Promise<Credentials | null>;
}

/** The one that is under way, however long it takes. Until it ends the phones' client answers nobody else. */
const getRenewals = inEachSession((): { current?: Renewal } => ({}));

const lasts = ({ expiresAt }: Credentials, seconds: number) => expiresAt - Date.now() / 1000 >= seconds;

const renewInTime = async (old: Credentials) => {
  const renewals = getRenewals();
  const end = identityProvider.credentials(MINIMUM_SECONDS_LEFT).finally(() => delete renewals.current);
  renewals.current = { old, end };
  let timer: ReturnType<typeof setTimeout> | undefined;
  const limit = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => reject(new Error('The identity provider takes too long.')), PATIENCE);
  });
  return Promise.race([end, limit]).finally(() => clearTimeout(timer));
};

/** In milliseconds. So long nothing can be tried again although the provider is back. */
const [FIRST_PAUSE, LONGEST_PAUSE] = [1000, 8000];
let pause = FIRST_PAUSE;

let reading: Promise<string | undefined> = Promise.resolve(undefined);
/** Until then everybody gets the same answer. */
let nextReading = 0;

const allowReading = () => {
  nextReading = 0;
  pause = FIRST_PAUSE;
};

const readAccessToken = async (): Promise<string | undefined> => {
  const session = getSession();
  const renewal = getRenewals().current;
  let saved: Credentials | null = null;
  try {
    // Whoever asked for it has waited long enough for all.
    if (renewal && lasts(renewal.old, SHORTEST_LIFE)) {
      allowReading();
      return renewal.old.accessToken;
    }
    saved = await (renewal?.end ?? identityProvider.credentials(SHORTEST_LIFE));
    const current = saved && !lasts(saved, MINIMUM_SECONDS_LEFT) ? await renewInTime(saved) : saved;
    allowReading();
    return current?.accessToken;
  } catch (error) {
    // Whoever has come meanwhile has credentials of their own.
    if (session.aborted) return undefined;
    if (checkIfRefreshTokenError(error)) {
      void logout({ logOutReason: LogoutReason.SSO_FAILED_SILENT_REFRESH, logOutForced: true });
      await logoutWithUniversalLogin();
      allowReading();
      return undefined;
    }
    logException(error, { extra: { file, function: 'getCurrentAccessToken' } });
    nextReading = Date.now() + pause;
    pause = Math.min(2 * pause, LONGEST_PAUSE);
    if (!saved) throw error;
    return saved.accessToken;
  }
};

/**
 * Reads that overlap are one: a refresh token works once, and a second renewal with it would sign the person out. After a
 * failure the provider has a pause, which grows while it lasts.
 */
export const getCurrentAccessToken = (): Promise<string | undefined> => {
  if (Date.now() >= nextReading) {
    nextReading = Infinity;
    reading = readAccessToken();
  }
  return reading;
};

/** Keeps what a sign-in has brought. The answer that everybody got until then may be another person's. */
export const saveCredentials = async (credentials: Credentials): Promise<void> => {
  await waitForRemovals();
  await identityProvider.save(credentials);
  allowReading();
};

export const getCurrentIdToken = async (): Promise<string | undefined> => {
  try {
    return (await identityProvider.credentials())?.idToken;
  } catch (error) {
    logException(error, { extra: { file, function: 'getCurrentIdToken' } });
    return undefined;
  }
};
