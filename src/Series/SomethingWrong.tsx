import { StyleSheet } from 'react-native';

import { Alert } from '@/design/Alert';
import { useAnnounceAlert } from '@/design/accessibility';
import { useTranslation } from '@/localisation';

/** Stands above the button that can be pressed again. */
export const SomethingWrong = () => {
  const { t } = useTranslation('shared');
  const message = t('errors.messages.something_wrong');
  useAnnounceAlert(message);

  return <Alert outerStyle={styles.alert} title={message} variant="error" />;
};

const styles = StyleSheet.create({
  alert: { marginBottom: 16 },
});
