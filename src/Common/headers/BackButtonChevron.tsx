import { StyleSheet, View } from 'react-native';

import { Chevron } from '@/design/icons';
import { useTheme } from '@/design/theme';

import { BACK_BUTTON_SIZE } from '../BackButton/BackChevron';

export const BACK_BUTTON_BASE_PADDING = 2;

export const BackButtonChevron = () => (
  <View style={styles.chevron}>
    <Chevron height="100%" primaryColor={useTheme().colors.text.primary} secondaryColor="transparent" width="100%" />
  </View>
);

const styles = StyleSheet.create({
  chevron: {
    width: BACK_BUTTON_SIZE,
    height: BACK_BUTTON_SIZE,
    paddingHorizontal: BACK_BUTTON_BASE_PADDING,
    margin: 14,
    transform: [{ rotate: '180deg' }],
  },
});
