import { useSyncExternalStore } from 'react';
import { StyleSheet } from 'react-native';

import { useAnnounceAccessibilityMessage } from '@/design/accessibility';
import { BodyText, type ResponsiveTextProps } from '@/design/text';
import { useTheme } from '@/design/theme';
import { device } from '@/platform/device';

interface Props extends Pick<ResponsiveTextProps, 'align' | 'style' | 'testID'> {
  message?: string;
}

/** What went wrong, above a form's fields. */
export const FormError = ({ message, align = 'center', style, testID }: Props) => {
  const { colors } = useTheme();
  const hasScreenReader = useSyncExternalStore(device.screenReader.onChange, device.screenReader.current);

  // A browser reads out an alert by itself, a phone doesn't.
  useAnnounceAccessibilityMessage({ message: hasScreenReader ? message : undefined });

  return message ? (
    <BodyText
      accessibilityRole="alert"
      align={align}
      color={colors.text.error}
      sizes={[14]}
      style={[styles.text, style]}
      testID={testID}
    >
      {message}
    </BodyText>
  ) : null;
};

const styles = StyleSheet.create({
  text: { marginBottom: 32 },
});
