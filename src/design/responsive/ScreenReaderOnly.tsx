import { StyleSheet, View, type ViewProps } from 'react-native';

export const ScreenReaderOnly = ({ style, ...props }: ViewProps) => (
  <View aria-hidden={false} importantForAccessibility="yes" style={[styles.unseen, style]} {...props} />
);

const styles = StyleSheet.create({
  unseen: { position: 'absolute', left: -10, top: 'auto', width: 1, height: 1, overflow: 'hidden' },
});
