import { NavigationContext } from '@react-navigation/native';
import { use, useCallback, useEffect, useSyncExternalStore } from 'react';
import type { Animated } from 'react-native';

import { device } from '@/platform/device';

/** Whether the component's screen is the one in front. What stands on none always is. */
const useIsInFront = () => {
  const navigation = use(NavigationContext);
  const subscribe = useCallback(
    (onChange: () => void) => {
      const stops = [navigation?.addListener('focus', onChange), navigation?.addListener('blur', onChange)];
      return () => stops.forEach((stop) => stop?.());
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
};

/** Runs a looped animation while the component can be seen. True while it stays still, as some people want everything to. */
export const useEndlessMotion = (animation: Animated.CompositeAnimation) => {
  const isReduced = useSyncExternalStore(device.reducedMotion.onChange, device.reducedMotion.current);
  const isInFront = useIsInFront();
  const isStill = isReduced || !isInFront;

  useEffect(() => {
    if (isStill) return;
    animation.reset();
    animation.start();
    return () => animation.stop();
  }, [animation, isStill]);

  return isStill;
};
