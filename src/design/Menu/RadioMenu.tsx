import type { PropsWithChildren } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { formWidthStyle } from '../ContentContainer';
import { BodyText } from '../text';
import { useTheme } from '../theme';
import { FontSizes } from '../tokens';
import { MenuItemButton } from './MenuItemButton';

export const RadioMenu = ({ children }: PropsWithChildren) => (
  <View
    accessibilityRole="radiogroup"
    style={[formWidthStyle, styles.card, { backgroundColor: useTheme().colors.background.secondary }]}
  >
    {children}
  </View>
);

interface RadioMenuItemProps {
  label: string;
  isSelected: boolean;
  /** The user has selected the option, but the app hasn't applied it yet. */
  isPending?: boolean;
  disabled?: boolean;
  isLastItem: boolean;
  onPress: () => void;
  testID?: string;
}

export const RadioMenuItem = ({
  label,
  isSelected,
  isPending = false,
  disabled = false,
  isLastItem,
  onPress,
  testID,
}: RadioMenuItemProps) => {
  const { border, brand, staticPalette } = useTheme().colors;

  return (
    <MenuItemButton
      accessibilityLabel={label}
      accessibilityRole="radio"
      aria-busy={isPending}
      aria-checked={isSelected}
      // The pressed row stays enabled, because a disabled row would lose the keyboard focus.
      disabled={disabled && !isPending}
      isLastItem={isLastItem}
      onPress={onPress}
      style={disabled && !isPending && styles.waiting}
    >
      <BodyText sizes={[FontSizes.fontSize14]} style={styles.label}>
        {label}
      </BodyText>
      <View
        aria-hidden
        style={[styles.ring, { borderColor: isSelected ? staticPalette.indigo : border.secondary }]}
        testID={testID}
      >
        {isPending && <ActivityIndicator color={brand.primary} />}
        {isSelected && !isPending && <View style={[styles.dot, { backgroundColor: staticPalette.indigo }]} />}
      </View>
    </MenuItemButton>
  );
};

const styles = StyleSheet.create({
  card: { paddingHorizontal: 16, borderRadius: 14 },
  waiting: { opacity: 0.5 },
  label: { flex: 1 },
  ring: { width: 35, height: 35, alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: 17.5 },
  dot: { width: 28, height: 28, borderRadius: 14 },
});
