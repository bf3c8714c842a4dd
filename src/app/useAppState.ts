import { useEffect, useRef } from 'react';

import type { AppLife } from '@/platform/contract';
import { appLife } from '@/platform/appLife';

type Life = ReturnType<AppLife['current']>;

interface Callbacks {
  onChange?: (before: Life, now: Life) => void;
  /** Back in front, from wherever. */
  onForeground?: () => void;
  /** Back in front from the background, not only from under a system dialog. */
  onResume?: () => void;
  onBackground?: () => void;
}

/** Tells when the app comes and goes. */
export const useAppState = (callbacks: Callbacks = {}): void => {
  const latest = useRef(callbacks);
  useEffect(() => {
    latest.current = callbacks;
  });

  useEffect(() => {
    let before = appLife.current();
    return appLife.onChange((now) => {
      const { onChange, onForeground, onResume, onBackground } = latest.current;
      onChange?.(before, now);
      if (before !== 'active' && now === 'active') {
        onForeground?.();
        if (before === 'background') onResume?.();
      } else if (now === 'background') {
        onBackground?.();
      }
      before = now;
    });
  }, []);
};
