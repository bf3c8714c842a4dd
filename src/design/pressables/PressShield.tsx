import { StyleSheet, View } from 'react-native';

/** Lies over what shall not be pressed yet. Phones would leave out a view that draws nothing. */
export const PressShield = () => <View collapsable={false} style={styles.shield} />;

const styles = StyleSheet.create({
  // A browser would take two presses for a choice of text.
  shield: { ...StyleSheet.absoluteFill, userSelect: 'none' },
});
