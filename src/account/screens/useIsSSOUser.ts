import { useQuery } from '@apollo/client/react';

import { USER_AUTH_METHOD_QUERY, UserAuthenticationMethodOptions } from '@/Auth';

/**
 * Returns whether the user signed in through SSO. In this case, the organisation manages the password and possibly the
 * email address.
 */
export const useIsSSOUser = () => {
  const { data } = useQuery(USER_AUTH_METHOD_QUERY, { fetchPolicy: 'cache-only' });
  return data?.app?.userAuthMethod === UserAuthenticationMethodOptions.SSO;
};
