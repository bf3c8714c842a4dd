import { Animated } from 'react-native';

import type { CreateAnimatedScrollOffset } from './contract';

/**
 * The offset stops changing at `maxOffset`. Each change causes a render, so further changes would delay the rendering
 * of list rows.
 */
export const createAnimatedScrollOffset: CreateAnimatedScrollOffset = (maxOffset) => {
  const offset = new Animated.Value(0);
  let latest = 0;
  return {
    offset,
    onScroll({ nativeEvent }) {
      const next = Math.min(nativeEvent.contentOffset.y, maxOffset);
      if (next !== latest) offset.setValue(next);
      latest = next;
    },
  };
};
