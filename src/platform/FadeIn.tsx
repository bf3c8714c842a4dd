import type { PropsWithChildren } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

/**
 * Fades in its children with CSS. `Animated` would run JavaScript for every frame in a browser, which is too slow for
 * many words at once.
 */
export const FadeIn = ({ children }: PropsWithChildren) => <View style={styles.fading}>{children}</View>;

const styles = StyleSheet.create({
  fading: {
    animationDuration: '2s',
    animationKeyframes: { from: { opacity: 0 }, to: { opacity: 1 } },
  } as ViewStyle,
});
