import { useQuery } from '@apollo/client/react';

import { USER_COUNTRY_STATE_QUERY } from '@/Services/User/user.services';

import { readLocation } from './locationRules';

/** Where the person lives. Each refetch counts as loading. */
export const useLocationData = () => {
  const { data, previousData, loading, error, refetch } = useQuery(USER_COUNTRY_STATE_QUERY, {
    errorPolicy: 'all',
    notifyOnNetworkStatusChange: true,
  });
  // A refetch that finds no connection takes the data away.
  const user = (data ?? previousData)?.user;

  return { userId: user?.id, ...readLocation(user), loading, error, refetch };
};
