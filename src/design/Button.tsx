import { memo } from 'react';
import { ActivityIndicator, Pressable, type PressableProps, StyleSheet } from 'react-native';

import { BodyText } from './text';
import { useTheme } from './theme';

interface ButtonProps extends Omit<PressableProps, 'children' | 'style' | 'disabled'> {
  title: string;
  disabled?: boolean;
  loading?: boolean;
  /** Takes the title's place while loading. */
  loadingTitle?: string;
}

export const Button = memo(function Button({
  title,
  disabled = false,
  loading = false,
  loadingTitle = title,
  ...props
}: ButtonProps) {
  const { button, typography } = useTheme();
  const { backgroundColor, borderColor, textColor } = button.primary[disabled ? 'disabled' : 'default'];

  return (
    <Pressable
      accessibilityLabel={title}
      accessibilityRole="button"
      accessibilityState={{ disabled, busy: loading }}
      disabled={disabled || loading}
      style={({ pressed }) => [
        styles.surface,
        { backgroundColor, borderColor, borderRadius: button.borderRadius.default, borderWidth: button.borderWidth },
        pressed && styles.pressed,
      ]}
      {...props}
    >
      {loading && <ActivityIndicator color={textColor} size="small" testID="loadingIndicator" />}
      <BodyText
        align="center"
        color={textColor}
        sizes={[16]}
        style={styles.title}
        weight={typography.fontWeights.medium}
      >
        {loading ? loadingTitle : title}
      </BodyText>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  surface: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingVertical: 8,
    paddingHorizontal: 16,
  },
  // With the largest text it takes a second line instead of leaving the button.
  title: { flexShrink: 1 },
  pressed: { opacity: 0.7 },
});
