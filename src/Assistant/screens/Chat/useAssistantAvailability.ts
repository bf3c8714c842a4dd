import { useQuery } from '@apollo/client/react';
import { useEffect, useState } from 'react';

import { logException } from '@/app/logging';
import { useAppState } from '@/app/useAppState';
import { useRefetchOnFocus } from '@/Common/useRefetchOnFocus';
import { device } from '@/platform/device';

import { ASSISTANT_SUPPORT_QUERY } from './assistantSupportQuery';

type Availability = 'supported' | 'unsupported' | 'loading' | 'failed';

/**
 * Checks whether the AI coach supports this version of the app. Repeats the check when the app returns to the
 * foreground and, until the version is supported, whenever the screen gains focus.
 */
export const useAssistantAvailability = () => {
  const { data, loading, error, refetch } = useQuery(ASSISTANT_SUPPORT_QUERY, {
    variables: { input: { versionNumber: device.appVersion } },
    notifyOnNetworkStatusChange: true,
  });
  const supported = data?.assistantSupported?.supported;
  const [wasSupported, setWasSupported] = useState(false);
  if (supported && !wasSupported) setWasSupported(true);
  // A failed check mustn't close an open chat in which the user is typing.
  const isSupported = supported ?? wasSupported;

  // The error is ignored here, because `useQuery` returns it too.
  const checkAgain = () => refetch().catch(() => undefined);
  useAppState({ onForeground: () => void checkAgain() });
  useRefetchOnFocus(checkAgain, isSupported);

  useEffect(() => {
    if (error) logException(error);
  }, [error]);

  const getAvailability = (): Availability => {
    if (isSupported) return 'supported';
    if (supported === false) return 'unsupported';
    return loading ? 'loading' : 'failed';
  };
  return { availability: getAvailability(), checkAgain };
};
