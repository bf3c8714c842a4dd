import { useQuery } from '@apollo/client/react';

import { USER_COUNTRY_STATE_QUERY } from '@/Services/User/user.services';

import { readUserLocation } from './readUserLocation';

/** Returns the user's location. `loading` is also true during refetches. */
export const useLocationData = () => {
  const { data, loading, error, refetch } = useQuery(USER_COUNTRY_STATE_QUERY, { notifyOnNetworkStatusChange: true });
  const user = data?.user;

  return { userId: user?.id, ...readUserLocation(user), loading, error, refetch };
};
