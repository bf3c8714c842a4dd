import { useQuery } from '@apollo/client/react';

import { useKeptData } from '@/Common/useKeptData';
import { USER_COUNTRY_STATE_QUERY } from '@/Services/User/user.services';

import { readLocation } from './locationRules';

/** Where the person lives. Each refetch counts as loading. */
export const useLocationData = () => {
  const { data, loading, error, refetch } = useKeptData(
    useQuery(USER_COUNTRY_STATE_QUERY, { errorPolicy: 'all', notifyOnNetworkStatusChange: true }),
  );
  const user = data?.user;

  return { userId: user?.id, ...readLocation(user), loading, error, refetch };
};
