import { memo, type ReactNode } from 'react';
import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type TouchableOpacityProps,
  type ViewStyle,
} from 'react-native';

import { HideAccessibilityElements, toAriaState } from '../accessibility';
import { getHitSlopForSize } from '../responsive';
import { BodyText } from '../text';
import { useTheme } from '../theme';
import { FontSizes } from '../tokens';
import { TouchableBackgroundFade } from './TouchableBackgroundFade';
import { ButtonVariant, useButtonStyle } from './useButtonStyle';

// The label's line is half as high again as its text, so the small one needs help to be as high as a fingertip.
const sizes = {
  small: { paddingVertical: 8, paddingHorizontal: 12, fontSize: FontSizes.fontSize14 },
  medium: { paddingVertical: 14, paddingHorizontal: 16, fontSize: FontSizes.fontSize16 },
  large: { paddingVertical: 18, paddingHorizontal: 16, fontSize: FontSizes.fontSize18 },
} as const;

interface Content {
  /** `children` show without one, and then the button needs a label. */
  title?: string;
  children?: ReactNode;
}

export interface ButtonProps extends Omit<TouchableOpacityProps, 'children' | 'disabled'>, Content {
  variant?: ButtonVariant;
  size?: keyof typeof sizes;
  disabled?: boolean;
  loading?: boolean;
  /** Takes the title's place while loading. */
  loadingTitle?: string;
  /** Lets the background show through the outlined variants. */
  transparent?: boolean;
  disabledStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
}

export const Button = memo(function Button({
  title,
  children,
  variant = ButtonVariant.Default,
  size = 'small',
  disabled = false,
  loading = false,
  loadingTitle = title,
  transparent = false,
  accessibilityLabel = title,
  accessibilityState,
  style,
  disabledStyle,
  labelStyle,
  testID,
  ...props
}: ButtonProps) {
  const { button, typography } = useTheme();
  const look = useButtonStyle({ variant, disabled, transparent });
  const { fontSize, ...padding } = sizes[size];

  return (
    <TouchableBackgroundFade
      hitSlop={getHitSlopForSize({ width: 48, height: 2 * padding.paddingVertical + 1.5 * fontSize })}
      {...props}
      {...toAriaState({ disabled, busy: loading, ...accessibilityState })}
      accessibilityLabel={accessibilityLabel}
      accessibilityRole="button"
      accessible
      disabled={disabled}
      style={[
        styles.surface,
        padding,
        { borderRadius: button.borderRadius.default },
        style,
        { backgroundColor: look.backgroundColor, borderColor: look.borderColor, borderWidth: look.borderWidth },
        disabled && disabledStyle,
      ]}
      underlayColor={look.underlayColor}
      {...(testID && { testID })}
    >
      {loading && (
        <HideAccessibilityElements style={title ? styles.spinner : undefined} testID="loadingIndicator">
          <ActivityIndicator color={look.textColor} size="small" />
        </HideAccessibilityElements>
      )}
      <HideAccessibilityElements style={styles.label}>
        {title ? (
          <BodyText
            align="center"
            color={look.textColor}
            sizes={[fontSize]}
            style={[loading && styles.loadingLabel, labelStyle]}
            testID={testID && `${testID}-text`}
            weight={typography.fontWeights.medium}
          >
            {loading ? loadingTitle : title}
          </BodyText>
        ) : (
          children
        )}
      </HideAccessibilityElements>
    </TouchableBackgroundFade>
  );
});

const styles = StyleSheet.create({
  surface: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
  spinner: { marginRight: 8 },
  // With the largest text it takes a second line instead of leaving the button.
  label: { flexShrink: 1 },
  // Any paler, it could hardly be read.
  loadingLabel: { opacity: 0.9 },
});
