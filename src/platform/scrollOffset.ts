import { Animated } from 'react-native';

import type { CreateScrollOffset } from './contract';

/** React draws each change, and for that begins the rows anew that it was drawing. So there are no more than it takes. */
export const createScrollOffset: CreateScrollOffset = (end) => {
  const offset = new Animated.Value(0);
  let latest = 0;
  return {
    offset,
    onScroll({ nativeEvent }) {
      const next = Math.min(nativeEvent.contentOffset.y, end);
      if (next !== latest) offset.setValue(next);
      latest = next;
    },
  };
};
