import { secureGetItemOrThrow, SecureStoreKey } from '@/app/secureStorage';
import { getCurrentAccessToken } from '@/Auth/auth0Client/credentials';
import { getUserAuthMethod } from '@/Auth/getUserAuthMethod';
import { UserAuthenticationMethodOptions } from '@/Auth/types';

export const getAccessTokenHeader = async (): Promise<Record<string, string>> => {
  const method = await getUserAuthMethod();
  if (method === UserAuthenticationMethodOptions.CREDENTIALS) {
    const token = await secureGetItemOrThrow(SecureStoreKey.UserToken);
    if (token) return { 'x-api-key': token };
  }
  if (method === UserAuthenticationMethodOptions.SSO) {
    const token = await getCurrentAccessToken();
    if (token) return { 'x-api-authorization': `Bearer ${token}` };
  }
  return {};
};
