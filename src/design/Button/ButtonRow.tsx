import { Children, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

/** Puts buttons beside each other, or one below the other where their words need it. */
export const ButtonRow = ({ children }: PropsWithChildren) => (
  <View style={styles.row}>
    {Children.map(children, (button) => (
      <View style={styles.button}>{button}</View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  button: { flexGrow: 1, minWidth: '45%', maxWidth: '100%' },
});
