import { useQuery } from '@apollo/client/react';

import { OFFLINE_STATUS_QUERY } from './offlineStatusQuery';

/**
 * Returns the app's offline flag from the Apollo cache. For the device's actual connection, use `useIsDisconnected`.
 */
export const useOfflineStatus = (): boolean => {
  const { data } = useQuery(OFFLINE_STATUS_QUERY, { fetchPolicy: 'cache-only' });
  return data?.app?.offline ?? false;
};
