import { secureSetItem, SecureStoreKey } from '@/app/secureStorage';
import { startSession, UserAuthenticationMethodOptions } from '@/Auth';

/** Turns a token into a session. The screens that follow "authenticated" send requests at once, so it comes last. */
export const setAuthenticatedCacheState = async ({ token }: { token: string }): Promise<void> => {
  await secureSetItem(SecureStoreKey.UserToken, token);
  await startSession(UserAuthenticationMethodOptions.CREDENTIALS);
};
