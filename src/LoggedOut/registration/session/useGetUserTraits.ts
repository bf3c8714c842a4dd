import { useState } from 'react';

import { logException } from '@/app/logging';
import { client } from '@/state';

import { GET_USER_TRAITS } from './documents';

/** Asks the service who has just got an account. Goes on without the screen, which the new session closes. */
export const useGetUserTraits = () => {
  const [loading, setLoading] = useState(false);

  const getUserTraits = async () => {
    setLoading(true);
    try {
      return await client.query({ query: GET_USER_TRAITS, fetchPolicy: 'network-only' });
    } catch (error) {
      logException(error);
      return undefined;
    } finally {
      setLoading(false);
    }
  };

  return { getUserTraits, loading };
};
