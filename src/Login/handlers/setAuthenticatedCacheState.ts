import { secureSetItem, SecureStoreKey } from '@/app/secureStorage';
import { SetAuthenticated, USER_AUTH_METHOD_QUERY, UserAuthenticationMethodOptions } from '@/Auth';
import { client, saveCache } from '@/state';

/** Turns a token into a session. The screens that follow "authenticated" send requests at once, so it comes last. */
export const setAuthenticatedCacheState = async ({ token }: { token: string }): Promise<void> => {
  await secureSetItem(SecureStoreKey.UserToken, token);
  client.cache.writeQuery({
    query: USER_AUTH_METHOD_QUERY,
    data: { app: { __typename: 'AppState', userAuthMethod: UserAuthenticationMethodOptions.CREDENTIALS } },
  });
  await client.mutate({ mutation: SetAuthenticated });
  saveCache();
};
