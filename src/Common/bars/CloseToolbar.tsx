import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { Remove } from '@/design/icons';
import { IconButton } from '@/design/pressables';
import { useTheme } from '@/design/theme';
import { useTranslation } from '@/localisation';

export type RootNavigation = NavigationProp<ReactNavigation.RootParamList>;

interface CloseToolbarProps extends ViewProps {
  /** Receives the `navigation` object of the screen that contains the toolbar. */
  onRequestClose: (navigation: RootNavigation) => void;
}

/** The right side of a header. Shows a close button after its children. */
export const CloseToolbar = ({
  onRequestClose,
  children,
  accessibilityLabel,
  accessibilityHint,
  style,
  ...props
}: CloseToolbarProps) => {
  const { t } = useTranslation('shared');
  const { text, staticPalette } = useTheme().colors;
  const navigation = useNavigation<RootNavigation>();

  return (
    <View {...props} style={[styles.row, style]}>
      {children}
      <IconButton
        accessibilityHint={accessibilityHint}
        accessibilityLabel={accessibilityLabel ?? t('header.close_toolbar.a11y_label')}
        onPress={() => onRequestClose(navigation)}
      >
        <Remove height={30} primaryColor={text.primary} secondaryColor={staticPalette.transparent} width={30} />
      </IconButton>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingLeft: 5 },
});
