import { StyleSheet } from 'react-native';

import { useAnnounceAlert } from '@/design/accessibility';
import { BodyText, type ResponsiveTextProps } from '@/design/text';
import { useTheme } from '@/design/theme';

interface Props extends Pick<ResponsiveTextProps, 'align' | 'style' | 'testID'> {
  message?: string;
}

/** What went wrong, above a form's fields. */
export const FormError = ({ message, align = 'center', style, testID }: Props) => {
  const { colors } = useTheme();
  useAnnounceAlert(message);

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
