import { type PropsWithChildren, useEffect, useState } from 'react';
import { Animated } from 'react-native';

export const FadeIn = ({ children }: PropsWithChildren) => {
  const [opacity] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const animation = Animated.timing(opacity, { toValue: 1, duration: 2000, useNativeDriver: true });
    animation.start();
    return () => animation.stop();
  }, [opacity]);

  return <Animated.View style={{ opacity }}>{children}</Animated.View>;
};
