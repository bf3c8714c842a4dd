import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import type { Text } from 'react-native';

import { useAssignFocus } from '@/design/accessibility';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';

const sizes = [FontSizes.fontSize16];

/** A navigator's header title, read out first when its screen shows. */
export const AccessibleHeader = ({ title }: { title: string }) => {
  const { colors, typography } = useTheme();
  const focusRef = useRef<Text>(null);
  useAssignFocus({ navigation: useNavigation(), focusRef, timeout: 100 });

  return (
    <BodyText
      accessibilityRole="header"
      color={colors.text.primary}
      ref={focusRef}
      sizes={sizes}
      weight={typography.fontWeights.medium}
    >
      {title}
    </BodyText>
  );
};
