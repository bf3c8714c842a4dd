import { useQuery } from '@apollo/client/react';

import { OFFLINE_STATUS_QUERY } from './offlineStatusQuery';

export const useOfflineStatus = (): boolean => {
  const { data } = useQuery(OFFLINE_STATUS_QUERY, { fetchPolicy: 'cache-only' });
  return data?.app?.offline ?? false;
};
