import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { logException } from '@/app/logging';

/** Asks again whenever the screen comes back into focus. One that opens in focus has the answer to its own first request. */
export const useRefetchOnFocus = (refetch: () => Promise<unknown>, skip: boolean) => {
  const isFocused = useIsFocused();
  const hasWaited = useRef(!isFocused);

  const refresh = useEffectEvent(() => {
    if (hasWaited.current && !skip) refetch().catch(logException);
    hasWaited.current = true;
  });

  useEffect(() => {
    if (isFocused) refresh();
  }, [isFocused]);
};
