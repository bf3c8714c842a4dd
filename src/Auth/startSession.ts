import { client, saveCache, watched } from '@/state';

import { USER_AUTH_METHOD_QUERY } from './authenticationQueries';
import SetAuthenticated from './SetAuthenticated';
import type { UserAuthenticationMethodOptions } from './types';

/**
 * Marks the app as signed in. The method comes first: the screens that follow the mark send requests at once, which
 * need it.
 */
export const startSession = async (userAuthMethod: keyof typeof UserAuthenticationMethodOptions): Promise<void> => {
  client.cache.writeQuery({
    query: USER_AUTH_METHOD_QUERY,
    data: { app: { __typename: 'AppState', userAuthMethod } },
  });
  await client.mutate({ mutation: SetAuthenticated, refetchQueries: watched('withUserID') });
  void saveCache();
};
