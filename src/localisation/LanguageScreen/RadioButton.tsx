import { StyleSheet, View } from 'react-native';

import { useTheme } from '@/design/theme';

/** Shows a choice. The row around it is what is pressed. */
export const RadioButton = ({ isSelected, testID }: { isSelected: boolean; testID: string }) => {
  const { border, staticPalette } = useTheme().colors;

  return (
    <View
      aria-hidden
      style={[styles.ring, { borderColor: isSelected ? staticPalette.indigo : border.secondary }]}
      testID={testID}
    >
      {isSelected && <View style={[styles.dot, { backgroundColor: staticPalette.indigo }]} />}
    </View>
  );
};

const styles = StyleSheet.create({
  ring: { width: 35, height: 35, alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: 17.5 },
  dot: { width: 28, height: 28, borderRadius: 14 },
});
