import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import type { Text } from 'react-native';

import { useAssignFocus } from '@/design/accessibility';
import { useWindow } from '@/design/responsive';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';

import { BACK_BUTTON_WIDTH } from '../BackButton/BackChevron';

const sizes = [FontSizes.fontSize16];

/** A navigator's header title, read out first when its screen shows. */
export const AccessibleHeader = ({ title }: { title: string }) => {
  const { colors, typography } = useTheme();
  const { width } = useWindow();
  const focusRef = useRef<Text>(null);
  useAssignFocus({ navigation: useNavigation(), focusRef, timeout: 100 });

  // An empty heading would still take the focus.
  if (!title) return null;

  return (
    <BodyText
      accessibilityRole="header"
      color={colors.text.primary}
      // The header's height is fixed.
      maxFontSizeMultiplier={1.3}
      numberOfLines={1}
      ref={focusRef}
      sizes={sizes}
      // Centred, it would otherwise lie over the way back.
      style={{ maxWidth: width - 2 * BACK_BUTTON_WIDTH }}
      weight={typography.fontWeights.medium}
    >
      {title}
    </BodyText>
  );
};
