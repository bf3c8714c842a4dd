import { Animated } from 'react-native';

import type { CreateScrollOffset } from './contract';

export const createScrollOffset: CreateScrollOffset = () => {
  const offset = new Animated.Value(0);
  const onScroll = Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], { useNativeDriver: true });
  return { offset, onScroll };
};
