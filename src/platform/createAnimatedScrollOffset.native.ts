import { Animated } from 'react-native';

import type { CreateAnimatedScrollOffset } from './contract';

export const createAnimatedScrollOffset: CreateAnimatedScrollOffset = () => {
  const offset = new Animated.Value(0);
  const onScroll = Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], { useNativeDriver: true });
  return { offset, onScroll };
};
