import { StyleSheet, View, type ViewProps } from 'react-native';

/** Keeps whatever stands in the list of the conversation off its right edge. */
export const ListItemContainer = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[styles.container, style]} />
);

const styles = StyleSheet.create({ container: { paddingRight: 24 } });
