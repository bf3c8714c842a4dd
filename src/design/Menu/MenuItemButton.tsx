import { StyleSheet } from 'react-native';

import { Touchable, type TouchableProps } from '../pressables';
import { useTheme } from '../theme';

type Props = TouchableProps & {
  /** Goes without the line that parts it from the next. */
  isLastItem?: boolean;
};

/** A row of a menu, also for lists to choose from. */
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
