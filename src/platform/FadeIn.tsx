import type { PropsWithChildren } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

/** The `Animated` of react-native-web would be worked out anew for each frame, and many words come at a time. */
export const FadeIn = ({ children }: PropsWithChildren) => <View style={styles.fading}>{children}</View>;

const styles = StyleSheet.create({
  fading: {
    animationDuration: '2s',
    animationKeyframes: { from: { opacity: 0 }, to: { opacity: 1 } },
  } as ViewStyle,
});
