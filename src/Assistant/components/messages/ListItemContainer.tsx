import { StyleSheet, View, type ViewProps } from 'react-native';

/** Adds a margin on the right side of a row in the conversation. */
export const ListItemContainer = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[styles.container, style]} />
);

const styles = StyleSheet.create({ container: { paddingRight: 24 } });
