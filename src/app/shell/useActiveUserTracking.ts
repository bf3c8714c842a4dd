import { useEffect } from 'react';

import { getTimezoneOffset } from '@/app/tracking/serverside';
import { trackServerside } from '@/app/tracking/trackServerside';
import { useAppState } from '@/app/useAppState';

const tellService = () =>
  void trackServerside({
    eventName: 'APP_LOGGED_IN_FOCUSED',
    eventProperties: { timezoneOffset: getTimezoneOffset() },
  });

/** Tells the service each time that a signed-in person opens the app or comes back to it. */
export const useActiveUserTracking = (): void => {
  useEffect(tellService, []);
  useAppState({ onForeground: tellService });
};
