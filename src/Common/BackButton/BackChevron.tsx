import { StyleSheet, View } from 'react-native';

import { Chevron } from '@/design/icons';
import { useTheme } from '@/design/theme';

export const BACK_BUTTON_SIZE = 16;
export const TOUCH_TARGET_SIZE = 48;
const INCREASED_OFFSET = 17;
export const BACK_BUTTON_WIDTH = INCREASED_OFFSET + TOUCH_TARGET_SIZE;

const BackChevron = ({ increasedOffset = false }: { increasedOffset?: boolean }) => (
  <View style={[styles.chevron, increasedOffset && styles.offset]}>
    <Chevron
      height={BACK_BUTTON_SIZE}
      primaryColor={useTheme().colors.text.primary}
      secondaryColor="transparent"
      width={BACK_BUTTON_SIZE}
    />
  </View>
);

export default BackChevron;

const styles = StyleSheet.create({
  chevron: {
    marginRight: TOUCH_TARGET_SIZE - BACK_BUTTON_SIZE,
    marginVertical: (TOUCH_TARGET_SIZE - BACK_BUTTON_SIZE) / 2,
    transform: [{ rotate: '180deg' }],
  },
  offset: { marginLeft: INCREASED_OFFSET },
});
