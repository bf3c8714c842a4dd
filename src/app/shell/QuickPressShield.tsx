import type { NavigationState, PartialState } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { navigationRef } from '@/app/navigation/NavigationService';
import { PressShield } from '@/design/pressables';

/** In milliseconds. */
const DURATION = 300;

const hasRoute = (state: NavigationState | PartialState<NavigationState> | undefined, key: string): boolean =>
  Boolean(state?.routes.some((route) => route.key === key || hasRoute(route.state, key)));

/** Catches the second of two quick presses when the first one has closed a screen. It would press what lies below. */
export const QuickPressShield = () => {
  const [isUp, setIsUp] = useState(false);

  useEffect(() => {
    const getShownKey = () => navigationRef.current?.getCurrentRoute()?.key ?? '';
    let shownKey = getShownKey();
    let timer: ReturnType<typeof setTimeout> | undefined;
    const stop = navigationRef.current?.addListener('state', () => {
      const isClosed = !hasRoute(navigationRef.current?.getRootState(), shownKey);
      shownKey = getShownKey();
      if (!isClosed) return;
      clearTimeout(timer);
      timer = setTimeout(() => setIsUp(false), DURATION);
      setIsUp(true);
    });
    return () => {
      clearTimeout(timer);
      stop?.();
    };
  }, []);

  return isUp && <PressShield />;
};
