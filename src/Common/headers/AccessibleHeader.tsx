import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import type { Text } from 'react-native';

import { useAssignFocus } from '@/design/accessibility';
import { useWindowSize } from '@/design/responsive';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';

import { BACK_BUTTON_WIDTH } from '../BackButton/BackChevron';

const sizes = [FontSizes.fontSize16];

interface Props {
  title: string;
  /** Set this to `false` if the screen moves the screen reader's focus to its own title. */
  accessibilityAutoFocus?: boolean;
}

const Title = ({ title, accessibilityAutoFocus = true }: Props) => {
  const { colors, typography } = useTheme();
  const { width } = useWindowSize();
  const focusRef = useRef<Text>(null);
  useAssignFocus({ navigation: useNavigation(), focusRef, timeout: 100 });

  return (
    <BodyText
      accessibilityRole="header"
      align="center"
      color={colors.text.primary}
      // On iOS, the header has a fixed height, which fits two lines of 20 points.
      lineHeight={20}
      maxFontSizeMultiplier={1.1}
      numberOfLines={2}
      ref={accessibilityAutoFocus ? focusRef : undefined}
      sizes={sizes}
      // The title is centred, so it leaves room for the back button on both sides.
      style={{ maxWidth: width - 2 * BACK_BUTTON_WIDTH }}
      weight={typography.fontWeights.medium}
    >
      {title}
    </BodyText>
  );
};

/** The title in a navigator's header. Receives the screen reader's focus when the screen opens. */
export const AccessibleHeader = (props: Props) => (props.title ? <Title {...props} /> : null);
