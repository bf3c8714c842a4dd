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

const Title = ({ title }: { title: string }) => {
  const { colors, typography } = useTheme();
  const { width } = useWindow();
  const focusRef = useRef<Text>(null);
  useAssignFocus({ navigation: useNavigation(), focusRef, timeout: 100 });

  return (
    <BodyText
      accessibilityRole="header"
      align="center"
      color={colors.text.primary}
      // Two lines of it fill an iPhone's header, whose height is fixed.
      lineHeight={20}
      maxFontSizeMultiplier={1.1}
      numberOfLines={2}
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

/** A navigator's header title, read out first when its screen shows, or when it comes: it may be asked for. */
export const AccessibleHeader = ({ title }: { title: string }) => (title ? <Title title={title} /> : null);
