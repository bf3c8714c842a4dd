import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { AlertRegion } from '@/design/accessibility';
import { BodyText, type ResponsiveTextProps } from '@/design/text';
import { useTheme } from '@/design/theme';

interface Props extends Pick<ResponsiveTextProps, 'align' | 'testID'> {
  message?: string;
  /** Set this during a retry, so that screen readers announce the message again if the retry fails. */
  busy?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Error message that is shown above a form's fields. */
export const FormError = ({ message, busy = false, align = 'center', style, testID }: Props) => {
  const { colors } = useTheme();

  return message ? (
    <AlertRegion aria-busy={busy} style={[styles.text, style]} testID={testID}>
      <BodyText align={align} color={colors.text.error} sizes={[14]}>
        {message}
      </BodyText>
    </AlertRegion>
  ) : null;
};

const styles = StyleSheet.create({
  text: { marginBottom: 32 },
});
