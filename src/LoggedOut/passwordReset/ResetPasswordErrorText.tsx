import { StyleSheet } from 'react-native';

import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';

/** What the service refused, above the fields. */
export const ResetPasswordErrorText = ({ message }: { message?: string }) => {
  const { colors } = useTheme();

  return message ? (
    <BodyText accessibilityRole="alert" align="center" color={colors.text.error} sizes={[14]} style={styles.text}>
      {message}
    </BodyText>
  ) : null;
};

const styles = StyleSheet.create({
  text: { marginBottom: 32 },
});
