import { StyleSheet } from 'react-native';

import { Touchable, type TouchableProps } from './Touchable';

export const IconButton = ({ style, ...props }: TouchableProps) => (
  <Touchable hitSlop={6} {...props} accessibilityRole="button" activeOpacity={0.8} style={[styles.padded, style]} />
);

const styles = StyleSheet.create({
  padded: { padding: 10 },
});
