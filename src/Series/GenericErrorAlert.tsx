import { StyleSheet } from 'react-native';

import { Alert } from '@/design/Alert';
import { useTranslation } from '@/localisation';

interface Props {
  /** Set this during a retry, so that screen readers announce the message again if the retry fails. */
  isRetrying?: boolean;
}

/** Says that something went wrong. Shown above the button with which the user can retry. */
export const GenericErrorAlert = ({ isRetrying = false }: Props) => {
  const { t } = useTranslation('shared');
  return (
    <Alert busy={isRetrying} outerStyle={styles.alert} title={t('errors.messages.something_wrong')} variant="error" />
  );
};

const styles = StyleSheet.create({
  alert: { marginBottom: 16 },
});
