import { useEffect, useSyncExternalStore } from 'react';
import type { Animated } from 'react-native';

import { device } from '@/platform/device';

import { useIsInFront } from '../useIsInFront';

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
