import { StyleSheet } from 'react-native';

import { Alert } from '@/design/Alert';
import { useTranslation } from '@/localisation';

/** Stands above the button that can be pressed again. */
export const SomethingWrong = () => {
  const { t } = useTranslation('shared');
  return <Alert outerStyle={styles.alert} title={t('errors.messages.something_wrong')} variant="error" />;
};

const styles = StyleSheet.create({
  alert: { marginBottom: 16 },
});
