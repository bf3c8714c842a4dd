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

/** The same on the way to a goal, where a slow device may need that long for its first steps. */
const STILL_ON_THE_WAY = 1000;

/** How far from the middle an item may rest, in points. A browser's scroll bar takes some of the window's width. */
const TOLERANCE = 10;

/** How browsers snap. Phones leave these alone and go by `snapToInterval`. */
const browserStyles: Record<'list' | 'item', object> = {
  list: { scrollSnapType: 'x mandatory' },
  item: { scrollSnapAlign: 'center' },
};

export interface CarouselHandle {
  /** Tells the item at once, while it still moves into its place. */
  snapTo: (index: number) => void;
  /** Stops items that a finger has set in motion at the one in the middle, and returns which it is. */
  settle: () => number;
}

interface CarouselProps extends Pick<ScrollViewProps, 'contentContainerStyle' | 'focusable' | 'style' | 'testID'> {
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
  ...props
}: CarouselProps) => {
  const { width } = useWindow();
  const [{ start, offset }] = useState(() => {
    const x = firstItem * itemWidth;
    return { start: { x, y: 0 }, offset: new Animated.Value(x) };
  });
  const scrollView = useRef<ScrollView>(null);
  const snapped = useRef(firstItem);
  /** Where `snapTo` takes the items, until it comes to the middle. */
  const goal = useRef<number>(undefined);
  /** The item in the middle while a finger moves them. */
  const passing = useRef<number>(undefined);
  const isHidden = useRef(false);
  const stillness = useRef<ReturnType<typeof setTimeout>>(undefined);

  const scrollTo = (index: number, animated: boolean) =>
    scrollView.current?.scrollTo({ x: index * itemWidth, animated });

  const tellSnap = (index: number) => {
    if (index === snapped.current) return;
    snapped.current = index;
    onSnap?.(index);
  };
  const rest = useEffectEvent(tellSnap);

  const snapTo = (index: number) => {
    // The timer of the last movement would still tell `onSnap` of the item before.
    clearTimeout(stillness.current);
    goal.current = index;
    passing.current = undefined;
    tellSnap(index);
    scrollTo(index, !device.reducedMotion.current());
  };
  const settle = () => {
    if (passing.current !== undefined) snapTo(passing.current);
    return snapped.current;
  };
  useImperativeHandle(ref, () => ({ snapTo, settle }));

  useEffect(() => {
    const listener = offset.addListener(({ value }) => {
      const index = Math.round(value / itemWidth);
      if (index === goal.current) goal.current = undefined;
      if (goal.current === undefined) passing.current = index;
      clearTimeout(stillness.current);
      const pause = goal.current === undefined ? STILL : STILL_ON_THE_WAY;
      stillness.current = setTimeout(() => {
        goal.current = undefined;
        passing.current = undefined;
        // Browsers take a hidden list for one at its beginning.
        if (isHidden.current) return;
        // A finger that rests between two items hasn't chosen yet.
        if (Math.abs(value - index * itemWidth) < TOLERANCE) rest(index);
      }, pause);
    });
    return () => {
      offset.removeListener(listener);
      clearTimeout(stillness.current);
      passing.current = undefined;
    };
  }, [offset, itemWidth]);

  const keepPlace = () => {
    scrollTo(snapped.current, false);
    // A list that was hidden can be in its place again without having told so.
    offset.setValue(snapped.current * itemWidth);
  };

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
      {...props}
      contentContainerStyle={[{ paddingHorizontal: (width - itemWidth) / 2 }, contentContainerStyle]}
      contentOffset={start}
      decelerationRate="fast"
      horizontal
      // Browsers start at the first item.
      onContentSizeChange={keepPlace}
      onLayout={({ nativeEvent }) => {
        isHidden.current = nativeEvent.layout.width === 0;
        // The items of a turned phone are laid out before the list has its new width.
        keepPlace();
      }}
      onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], { useNativeDriver: true })}
      ref={scrollView}
      scrollEventThrottle={16}
      showsHorizontalScrollIndicator={false}
      snapToInterval={itemWidth}
      style={[styles.list, browserStyles.list, style]}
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
