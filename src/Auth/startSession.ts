import type { TypedDocumentNode } from '@apollo/client';
import { parse } from 'gql.tada';

import { logException } from '@/app/logging';
import { secureSetItem, SecureStoreKey } from '@/app/secureStorage';
import { forgetPastAddresses } from '@/platform/pastAddresses';
import { forgetToken } from '@/platform/pageTokens';
import { client, saveNewSession, watched } from '@/state';
import { forgetAtNextStart } from '@/state/persistence';

import { USER_AUTH_METHOD_QUERY } from './documents';
import { waitForRemovals } from './logout/removals';
import { UserAuthenticationMethodOptions } from './types';

/** The service has a mutation of the same name, so the schema can't give the type. */
export const SetAuthenticated: TypedDocumentNode<{ login: boolean }, Record<string, never>> = parse(
  'mutation SetAuthenticated { login @client }',
);

/**
 * Marks the app as signed in. The method comes first: the screens that follow the mark send requests at once, which
 * need it.
 */
export const startSession = async (userAuthMethod: keyof typeof UserAuthenticationMethodOptions): Promise<void> => {
  await forgetPastAddresses();
  client.cache.writeQuery({
    query: USER_AUTH_METHOD_QUERY,
    data: { app: { __typename: 'AppState', userAuthMethod } },
  });
  await client.mutate({ mutation: SetAuthenticated, refetchQueries: watched('withUserID') });
  void saveNewSession();
  forgetToken();
};

/** Turns a token into a session. Those requests need the token too, so it is kept first. */
export const setAuthenticatedCacheState = async ({ token }: { token: string }): Promise<void> => {
  await waitForRemovals();
  const isStored = await secureSetItem(SecureStoreKey.UserToken, token);
  await startSession(UserAuthenticationMethodOptions.CREDENTIALS);
  // The token of whoever left before may still be in the store, and would show them what isn't theirs.
  if (!isStored) await forgetAtNextStart().catch(logException);
};
