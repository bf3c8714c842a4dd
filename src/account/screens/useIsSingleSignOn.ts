import { useQuery } from '@apollo/client/react';

import { USER_AUTH_METHOD_QUERY, UserAuthenticationMethodOptions } from '@/Auth';

/** Whether the person signed in at their organisation, which then has their password and perhaps their address. */
export const useIsSingleSignOn = () => {
  const { data } = useQuery(USER_AUTH_METHOD_QUERY, { fetchPolicy: 'cache-only' });
  return data?.app?.userAuthMethod === UserAuthenticationMethodOptions.SSO;
};
