import type { ICache } from '@auth0/auth0-spa-js';

import type { Credentials, IdentityProvider } from './contract';
import { openPlace } from './webStorage';

interface TokenAnswer {
  access_token: string;
  id_token: string;
  refresh_token?: string;
  token_type?: string;
  expires_in: number;
  scope?: string;
}

const translate = ({ access_token, id_token, refresh_token, token_type, expires_in, scope }: TokenAnswer) => ({
  accessToken: access_token,
  idToken: id_token,
  refreshToken: refresh_token,
  tokenType: token_type ?? 'Bearer',
  expiresAt: Math.floor(Date.now() / 1000) + expires_in,
  scope,
});

const isTokenAnswer = (body: unknown): body is TokenAnswer =>
  typeof body === 'object' && body !== null && 'access_token' in body;

/** The browser's client keeps the refresh token to itself and whoever gives it a cache. */
const createTokenCache = () => {
  const entries = new Map<string, unknown>();
  const cache: ICache = {
    get: (key) => entries.get(key) as never,
    set: (key, entry) => void entries.set(key, entry),
    remove: (key) => void entries.delete(key),
    allKeys: () => [...entries.keys()],
  };
  const read = () => {
    const bodies = [...entries.values()].map((entry) => (entry as { body?: unknown }).body);
    return Object.assign({}, ...bodies) as unknown;
  };
  return { cache, read };
};

const KEY = 'credentials';
const place = openPlace('identity');

const readSaved = (): Credentials | null => JSON.parse(place.get(KEY) ?? 'null');

/** In milliseconds. Whoever gave up sooner would lose the new refresh token of a slow answer. */
const RENEWAL_LIMIT = 30_000;

/** One window after the other: a refresh token works once. Over plain http a browser has no locks. */
const inTurn = <Result>(run: () => Promise<Result>): Promise<Result> =>
  globalThis.navigator?.locks ? navigator.locks.request('identity', run) : run();

export const createIdentityProvider = ({
  domain,
  clientId,
}: {
  domain: string;
  clientId: string;
}): IdentityProvider => {
  const renew = async ({ refreshToken }: Credentials): Promise<Credentials> => {
    const response = await fetch(`${/^https?:/.test(domain) ? '' : 'https://'}${domain}/oauth/token`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ grant_type: 'refresh_token', client_id: clientId, refresh_token: refreshToken }),
      signal: AbortSignal.timeout(RENEWAL_LIMIT),
    });
    // The words of the phones' client, by which the app tells a refusal from a passing failure.
    if (response.status === 403)
      throw new Error('The credentials renewal failed. CAUSE: Unknown or invalid refresh token.');
    if (!response.ok) throw new Error(`The credentials renewal failed. CAUSE: HTTP status ${response.status}.`);
    // A service whose refresh tokens last sends none.
    return translate({ refresh_token: refreshToken, ...((await response.json()) as TokenAnswer) });
  };

  const save = async (credentials: Credentials) => place.set(KEY, JSON.stringify(credentials));

  return {
    async signIn({ asksAnew, ...request }) {
      const { Auth0Client, PopupCancelledError } = await import('@auth0/auth0-spa-js');
      const { cache, read } = createTokenCache();
      // The client adds a scope of its own unless it is made with one.
      const authorizationParams = { ...request, ...(asksAnew && { prompt: 'login' as const }) };
      const client = new Auth0Client({ domain, clientId, cache, useRefreshTokens: true, authorizationParams });
      await client.loginWithPopup().catch((error: unknown) => {
        throw error instanceof PopupCancelledError ? new Error('USER_CANCELLED') : error;
      });
      const answer = read();
      // The client keeps the ID token apart from the others.
      const claims = await client.getIdTokenClaims();
      if (!isTokenAnswer(answer) || !claims) throw new Error('The identity provider gave no token.');
      return translate({ ...answer, id_token: claims.__raw });
    },
    resumeSignIn: async () => null,
    save,
    async credentials(minimumSecondsLeft = 0) {
      const isYoung = ({ expiresAt }: Credentials) => expiresAt - Date.now() / 1000 >= minimumSecondsLeft;
      const saved = readSaved();
      if (!saved || isYoung(saved)) return saved;
      return inTurn(async () => {
        // Another window may have been here first.
        const current = readSaved();
        if (!current || isYoung(current)) return current;
        const renewed = await renew(current);
        // Whoever signed out meanwhile must not be remembered again.
        if (readSaved()?.accessToken === current.accessToken) await save(renewed);
        return renewed;
      });
    },
    clear: async () => place.remove(KEY),
  };
};
