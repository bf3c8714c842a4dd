import { useEffect, useSyncExternalStore } from 'react';
import type { Animated } from 'react-native';

import { device } from '@/platform/device';

/** Runs a looped animation while the component is shown. True when the person wants everything to stay still. */
export const useEndlessMotion = (animation: Animated.CompositeAnimation) => {
  const isStill = useSyncExternalStore(device.reducedMotion.onChange, device.reducedMotion.current);

  useEffect(() => {
    if (isStill) return;
    animation.reset();
    animation.start();
    return () => animation.stop();
  }, [animation, isStill]);

  return isStill;
};
