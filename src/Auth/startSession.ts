import type { TypedDocumentNode } from '@apollo/client';
import { parse } from 'gql.tada';

import { logException } from '@/app/logging';
import { secureSetItem, SecureStoreKey } from '@/app/secureStorage';
import { clearBackHistory } from '@/platform/browserHistory';
import { deleteEmailedToken } from '@/platform/emailedToken';
import { client, persistCacheOfNewSession, filterActiveQueryNames } from '@/state';
import { discardUserDataAtNextStart } from '@/state/persistence';

import { USER_AUTH_METHOD_QUERY } from './documents';
import { waitForUserDataRemoval } from './logout/removals';
import { UserAuthenticationMethodOptions } from './types';

/** Typed by hand, because the generated types would describe the server's mutation, which is also called `login`. */
export const SetAuthenticated: TypedDocumentNode<{ login: boolean }, Record<string, never>> = parse(
  'mutation SetAuthenticated { login @client }',
);

/**
 * Marks the user as signed in. Stores the sign-in method first, because the signed-in screens immediately send requests
 * that need it.
 */
export const startSession = async (userAuthMethod: keyof typeof UserAuthenticationMethodOptions): Promise<void> => {
  await clearBackHistory();
  client.cache.writeQuery({
    query: USER_AUTH_METHOD_QUERY,
    data: { app: { __typename: 'AppState', userAuthMethod } },
  });
  await client.mutate({ mutation: SetAuthenticated, refetchQueries: () => filterActiveQueryNames('withUserID') });
  void persistCacheOfNewSession();
  deleteEmailedToken();
};

/**
 * Stores the access token and then marks the user as signed in. The signed-in screens immediately send requests that
 * need the token.
 */
export const setAuthenticatedCacheState = async ({ token }: { token: string }): Promise<void> => {
  await waitForUserDataRemoval();
  const isStored = await secureSetItem(SecureStoreKey.UserToken, token);
  await startSession(UserAuthenticationMethodOptions.CREDENTIALS);
  // If the new token couldn't be stored, the secure store may still contain the previous user's token. The next start
  // would then load that user's data.
  if (!isStored) await discardUserDataAtNextStart().catch(logException);
};
