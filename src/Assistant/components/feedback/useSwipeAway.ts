import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, PanResponder, type PanResponderGestureState } from 'react-native';

import { device } from '@/platform/device';

/** Of the window's width. */
const FAR_ENOUGH = 0.3;

/** Lets a finger push something out to the right. */
export const useSwipeAway = (onGone: () => void) => {
  const [isGone, setIsGone] = useState(false);
  const tellGone = useEffectEvent(onGone);

  const [swipe] = useState(() => {
    const offset = new Animated.Value(0);

    const release = ({ dx, vx }: PanResponderGestureState) => {
      const { width } = device.window.current();
      const isLeaving = dx > FAR_ENOUGH * width;
      Animated.spring(offset, {
        toValue: isLeaving ? width : 0,
        velocity: vx * 1000,
        overshootClamping: true,
        useNativeDriver: true,
      }).start(({ finished }) => finished && isLeaving && setIsGone(true));
    };

    const { panHandlers } = PanResponder.create({
      // A press on what is inside moves a little too.
      onMoveShouldSetPanResponder: (_event, { dx, dy }) => Math.abs(dx) > Math.max(Math.abs(dy), 5),
      onPanResponderMove: (_event, { dx }) => dx > 0 && offset.setValue(dx),
      onPanResponderRelease: (_event, gesture) => release(gesture),
      onPanResponderTerminate: (_event, gesture) => release({ ...gesture, dx: 0 }),
    });
    return { offset, panHandlers };
  });

  useEffect(() => {
    if (isGone) tellGone();
  }, [isGone]);

  return swipe;
};
