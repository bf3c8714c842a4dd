import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { logException } from '@/app/logging';
import { useAppState } from '@/app/useAppState';
import { getServiceErrors } from '@/state/errors';

/** A phone that has just woken may get no answer, which is nothing to report. */
const reportAnswer = (error: unknown) => {
  if (getServiceErrors(error).length > 0) logException(error);
};

/**
 * Asks again whenever the screen comes back into focus, or the app to the front with it. One that opens in focus has the
 * answer to its own first request.
 */
export const useRefetchOnFocus = (refetch: () => Promise<unknown>, skip: boolean) => {
  const isFocused = useIsFocused();
  const hasWaited = useRef(!isFocused);

  const ask = () => {
    if (!skip) refetch().catch(reportAnswer);
  };
  const refresh = useEffectEvent(() => {
    if (hasWaited.current) ask();
    hasWaited.current = true;
  });

  useEffect(() => {
    if (isFocused) refresh();
  }, [isFocused]);
  useAppState({
    onResume: () => {
      if (isFocused) ask();
    },
  });
};
