import { StyleSheet, View } from 'react-native';

import { Alert, type AlertProps } from '@/design/Alert';
import { Button, ButtonVariant } from '@/design/Button';
import { useTranslation } from '@/localisation';

interface Props extends Omit<AlertProps, 'variant' | 'children'> {
  title: string;
  onTryAgainPress: () => void;
  isTryingAgain?: boolean;
  a11yHint?: string;
}

export const ConversationError = ({ onTryAgainPress, isTryingAgain, a11yHint, ...props }: Props) => {
  const { t } = useTranslation('assistant');

  return (
    <View style={styles.container}>
      <Alert busy={isTryingAgain} orientation="vertical" {...props} variant="error">
        <Button
          accessibilityHint={a11yHint}
          accessibilityLabel={t('chat.try_again_button.a11y_label')}
          loading={isTryingAgain}
          onPress={onTryAgainPress}
          style={styles.button}
          title={t('chat.try_again_button.label')}
          variant={ButtonVariant.Outlined}
        />
      </Alert>
    </View>
  );
};

const styles = StyleSheet.create({
  container: { marginLeft: 12 },
  button: { marginTop: 20 },
});
