import { Children, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

/** Shows buttons side by side. Buttons with long labels wrap onto the next line. */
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
