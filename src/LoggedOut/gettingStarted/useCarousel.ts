import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, type ScrollView } from 'react-native';

import { useWindow } from '@/design/responsive';
import { device } from '@/platform/device';

/** Browsers don't tell when a scroll ends, so the pages count as still after this many milliseconds. */
const STILL = 100;

/** Fades between pages while a finger, or a call of `moveTo`, scrolls through them. */
export const useCarousel = ({ onMove }: { onMove: (from: number, to: number) => void }) => {
  const { width } = useWindow();
  const [offset] = useState(() => new Animated.Value(0));
  const [shown, setShown] = useState(0);
  const settled = useRef(0);
  const scrollView = useRef<ScrollView>(null);
  const tellMove = useEffectEvent(onMove);

  useEffect(() => {
    let stillness: ReturnType<typeof setTimeout>;
    const listener = offset.addListener(({ value }) => {
      const page = Math.round(value / width);
      setShown(page);
      clearTimeout(stillness);
      stillness = setTimeout(() => {
        // A finger that rests between two pages hasn't chosen yet.
        if (page === settled.current || Math.abs(value - page * width) > 1) return;
        tellMove(settled.current, page);
        settled.current = page;
      }, STILL);
    });
    return () => {
      offset.removeListener(listener);
      clearTimeout(stillness);
    };
  }, [offset, width]);

  const keepPage = () => {
    scrollView.current?.scrollTo({ x: settled.current * width, animated: false });
    offset.setValue(settled.current * width);
  };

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
      // The pages of a turned phone and the window that shows them are laid out one after the other.
      onContentSizeChange: keepPage,
      onLayout: keepPage,
      onScroll: Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], { useNativeDriver: true }),
      scrollEventThrottle: 16,
    },
  };
};
