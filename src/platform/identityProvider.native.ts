import Auth0, { type Credentials, CredentialsManagerError, WebAuthError, WebAuthErrorCodes } from 'react-native-auth0';

import type { IdentityProvider } from './contract';

const isNothingSaved = (error: unknown) => error instanceof CredentialsManagerError && error.type === 'NO_CREDENTIALS';

/** Coming back by the app's icon closes the page of an Android phone, too. */
const CLOSINGS: readonly string[] = [WebAuthErrorCodes.USER_CANCELLED, WebAuthErrorCodes.BROWSER_TERMINATED];

/** Each system has words of its own for a closed page. */
const fail = (error: unknown): never => {
  if (error instanceof WebAuthError && CLOSINGS.includes(error.type)) throw new Error(WebAuthErrorCodes.USER_CANCELLED);
  throw error;
};

export const createIdentityProvider = (settings: { domain: string; clientId: string }): IdentityProvider => {
  let created: Auth0 | undefined;
  const client = () =>
    (created ??= new Auth0({
      clientId: settings.clientId,
      // The local back end's has a protocol, over which the client would fail.
      domain: settings.domain.replace(/^https?:\/\//, ''),
      // Otherwise tokens are bound to a key of the phone, and the service refuses them as plain bearer tokens.
      useDPoP: false,
    }));

  return {
    signIn: ({ asksAnew, ...request }) =>
      client()
        .webAuth.authorize(
          { ...request, additionalParameters: asksAnew ? { prompt: 'login' } : undefined },
          // Without the browser's cookies, by which an employer's own page would still know somebody.
          { ephemeralSession: asksAnew },
        )
        .catch(fail),
    resumeSignIn: () => client().webAuth.resumeSession().catch(fail),
    save: (credentials) => client().credentialsManager.saveCredentials(credentials),
    credentials: (minimumSecondsLeft) =>
      client()
        .credentialsManager.getCredentials(undefined, minimumSecondsLeft)
        .catch((error: unknown): Credentials | null => {
          if (isNothingSaved(error)) return null;
          throw error;
        }),
    clear: () => client().credentialsManager.clearCredentials(),
  };
};
