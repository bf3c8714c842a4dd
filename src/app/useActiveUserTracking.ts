import { useEffect } from 'react';

import { client } from '@/state';

import { logException } from './logging';
import { getSentAtTimestamp, getTimezoneOffset, LOG_EVENT_MUTATION } from './tracking/serverside';
import { useAppState } from './useAppState';

const tellService = () => {
  const input = {
    eventName: 'APP_LOGGED_IN_FOCUSED',
    eventProperties: { clientSentAtUtcTimestamp: getSentAtTimestamp(), timezoneOffset: getTimezoneOffset() },
  };
  client.mutate({ mutation: LOG_EVENT_MUTATION, variables: { input } }).catch(logException);
};

/** Tells the service each time that a signed-in person opens the app or comes back to it. */
export const useActiveUserTracking = (): void => {
  useEffect(tellService, []);
  useAppState({ onForeground: tellService });
};
