import { secureGetItem, SecureStoreKey } from '@/app/secureStorage';

import { getCurrentAccessToken } from './auth0Client/credentials';
import { getUserAuthMethod } from './getUserAuthMethod';
import { AuthTypeEnum, UserAuthenticationMethodOptions } from './types';

/** Returns the current access token and its type. Refreshes an SSO token if necessary. */
export const getAccessToken = async () => {
  const method = await getUserAuthMethod();
  if (method === UserAuthenticationMethodOptions.CREDENTIALS) {
    const accessToken = await secureGetItem(SecureStoreKey.UserToken);
    return { accessToken, userAuthMethod: accessToken ? AuthTypeEnum.LEGACY_CREDENTIALS : null };
  }
  if (method === UserAuthenticationMethodOptions.SSO) {
    const accessToken = await getCurrentAccessToken();
    return { accessToken, userAuthMethod: accessToken ? AuthTypeEnum.AUTH0_SSO : null };
  }
  return { accessToken: null, userAuthMethod: null };
};
