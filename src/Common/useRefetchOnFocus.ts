import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { logException } from '@/app/logging';

/** Asks again whenever the screen comes back into focus. Its first focus has the answer to its own first request. */
export const useRefetchOnFocus = (refetch: () => Promise<unknown>, skip: boolean) => {
  const isFocused = useIsFocused();
  const wasFocused = useRef(false);

  const refresh = useEffectEvent(() => {
    if (wasFocused.current && !skip) refetch().catch(logException);
    wasFocused.current = true;
  });

  useEffect(() => {
    if (isFocused) refresh();
  }, [isFocused]);
};
