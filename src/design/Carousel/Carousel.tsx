import {
  Children,
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { Animated, type ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';

import { device } from '@/platform/device';

import { useWindow } from '../responsive';

/** Browsers don't tell when a scroll ends, so the items count as still after this many milliseconds. */
const STILL = 100;

/** How browsers snap. Phones leave these alone and go by `snapToInterval`. */
const browserStyles: Record<'list' | 'item', object> = {
  list: { scrollSnapType: 'x mandatory' },
  item: { scrollSnapAlign: 'center' },
};

export interface CarouselHandle {
  snapTo: (index: number) => void;
}

interface CarouselProps extends Pick<ScrollViewProps, 'contentContainerStyle' | 'style' | 'testID'> {
  /** One item each. */
  children: ReactNode;
  /** In points. Where it is less than the window's, the neighbours show too. */
  itemWidth: number;
  /** Counted from 0, as all items here. */
  firstItem?: number;
  /** How an item looks that isn't in the middle. */
  inactive?: { opacity?: number; scale?: number; translateY?: number };
  onSnap?: (index: number) => void;
  ref?: Ref<CarouselHandle>;
}

/** Items side by side, as wide as the window, of which one always comes to rest in the middle. */
export const Carousel = ({
  children,
  itemWidth,
  firstItem = 0,
  inactive: { opacity = 1, scale = 1, translateY = 0 } = {},
  onSnap,
  ref,
  contentContainerStyle,
  style,
  testID,
}: CarouselProps) => {
  const { width } = useWindow();
  const [{ start, offset }] = useState(() => {
    const x = firstItem * itemWidth;
    return { start: { x, y: 0 }, offset: new Animated.Value(x) };
  });
  const scrollView = useRef<ScrollView>(null);
  const snapped = useRef(firstItem);
  const tellSnap = useEffectEvent((index: number) => onSnap?.(index));

  const scrollTo = (index: number, animated: boolean) =>
    scrollView.current?.scrollTo({ x: index * itemWidth, animated });

  useImperativeHandle(ref, () => ({ snapTo: (index) => scrollTo(index, !device.reducedMotion.current()) }));

  useEffect(() => {
    let stillness: ReturnType<typeof setTimeout>;
    const listener = offset.addListener(({ value }) => {
      clearTimeout(stillness);
      stillness = setTimeout(() => {
        const index = Math.round(value / itemWidth);
        // A finger that rests between two items hasn't chosen yet.
        if (index === snapped.current || Math.abs(value - index * itemWidth) > 1) return;
        snapped.current = index;
        tellSnap(index);
      }, STILL);
    });
    return () => {
      offset.removeListener(listener);
      clearTimeout(stillness);
    };
  }, [offset, itemWidth]);

  const createItemStyle = (index: number) => {
    const change = (atSide: number, inMiddle: number) =>
      offset.interpolate({
        inputRange: [index - 1, index, index + 1].map((item) => item * itemWidth),
        outputRange: [atSide, inMiddle, atSide],
        extrapolate: 'clamp',
      });
    return {
      width: itemWidth,
      opacity: change(opacity, 1),
      transform: [{ translateY: change(translateY, 0) }, { scale: change(scale, 1) }],
    };
  };

  return (
    <Animated.ScrollView
      contentContainerStyle={[{ paddingHorizontal: (width - itemWidth) / 2 }, contentContainerStyle]}
      contentOffset={start}
      decelerationRate="fast"
      horizontal
      // Browsers start at the first item, and a turned phone has others in the middle.
      onContentSizeChange={() => scrollTo(snapped.current, false)}
      onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], { useNativeDriver: true })}
      ref={scrollView}
      scrollEventThrottle={16}
      showsHorizontalScrollIndicator={false}
      snapToInterval={itemWidth}
      style={[styles.list, browserStyles.list, style]}
      testID={testID}
    >
      {Children.map(children, (child, index) => (
        <Animated.View style={[browserStyles.item, createItemStyle(index)]}>{child}</Animated.View>
      ))}
    </Animated.ScrollView>
  );
};

const styles = StyleSheet.create({
  list: { flexGrow: 0 },
});
