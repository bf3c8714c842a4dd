import { StyleSheet } from 'react-native';

import { Touchable, type TouchableProps } from '../pressables';
import { useTheme } from '../theme';

type Props = TouchableProps & {
  /** The last item has no line below it. */
  isLastItem?: boolean;
};

/** A pressable row in a menu or in a list of options. */
export const MenuItemButton = ({ isLastItem = false, style, ...props }: Props) => {
  const { border } = useTheme().colors;

  return (
    <Touchable
      activeOpacity={0.6}
      {...props}
      style={[styles.row, { borderColor: border.secondary, borderBottomWidth: isLastItem ? 0 : 1 }, style]}
    />
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 16 },
});
