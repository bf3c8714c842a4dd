import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, type ScrollView } from 'react-native';

import { device } from '@/platform/device';

/** Browsers don't tell when a scroll ends, so the pages count as still after this many milliseconds. */
const STILL = 100;

/** Fades between pages while a finger, or a call of `moveTo`, scrolls through them. */
export const useCarousel = ({ onMove }: { onMove: (from: number, to: number) => void }) => {
  const [width] = useState(() => device.window.current().width);
  const [offset] = useState(() => new Animated.Value(0));
  const [shown, setShown] = useState(0);
  const scrollView = useRef<ScrollView>(null);
  const tellMove = useEffectEvent(onMove);

  useEffect(() => {
    let settled = 0;
    let stillness: ReturnType<typeof setTimeout>;
    const listener = offset.addListener(({ value }) => {
      const page = Math.round(value / width);
      setShown(page);
      clearTimeout(stillness);
      stillness = setTimeout(() => {
        // A finger that rests between two pages hasn't chosen yet.
        if (page === settled || Math.abs(value - page * width) > 1) return;
        tellMove(settled, page);
        settled = page;
      }, STILL);
    });
    return () => {
      offset.removeListener(listener);
      clearTimeout(stillness);
    };
  }, [offset, width]);

  return {
    shown,
    width,
    getOpacity: (index: number) =>
      offset.interpolate({
        inputRange: [index - 1, index, index + 1].map((page) => page * width),
        outputRange: [0, 1, 0],
        extrapolate: 'clamp',
      }),
    moveTo: (index: number) =>
      scrollView.current?.scrollTo({ x: index * width, animated: !device.reducedMotion.current() }),
    scrollProps: {
      ref: scrollView,
      onScroll: Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], { useNativeDriver: true }),
      scrollEventThrottle: 16,
    },
  };
};
