import { useQuery } from '@apollo/client/react';
import { useEffect } from 'react';

import { logException } from '@/app/logging';
import { getUserLocale } from '@/localisation';
import { device } from '@/platform/device';

import { identify } from './identify';
import { IDENTIFY_USER_FOR_TRACKING_QUERY } from './identifyUserForTrackingQuery';
import { getUserTraits } from './userTraits';

/** Tells analytics who the signed-in person is, as soon as that is known and whenever it changes. */
export const useInitialiseUserForTracking = (): void => {
  const { data, error } = useQuery(IDENTIFY_USER_FOR_TRACKING_QUERY);

  useEffect(() => {
    const user = data?.user;
    if (!user) return;
    if (error) {
      logException(error);
      return;
    }
    const traits = getUserTraits(user, { timeZone: device.timeZone(), locale: getUserLocale() ?? '' });
    identify(user.id, traits).catch(logException);
  }, [data, error]);
};
