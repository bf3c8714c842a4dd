import { StyleSheet } from 'react-native';

import { useAnnounceAlert } from '@/design/accessibility';
import { Alert } from '@/design/Alert';
import { Button, ButtonVariant } from '@/design/Button';
import { formStyle } from '@/design/ContentContainer';
import { useTranslation } from '@/localisation';

/** Says that help can't be shown now, and whom to call instead. */
export const ServicesAlert = ({ onRetry }: { onRetry: () => void }) => {
  const { t } = useTranslation('help');
  const title = t('eap_service.error.title');
  const body = t('eap_service.error.description');
  useAnnounceAlert(`${title} ${body}`);

  return (
    <Alert body={body} orientation="vertical" outerStyle={formStyle} title={title} variant="error">
      <Button
        onPress={onRetry}
        style={styles.button}
        title={t('eap_service.error.button_text')}
        variant={ButtonVariant.Outlined}
      />
    </Alert>
  );
};

const styles = StyleSheet.create({ button: { alignSelf: 'stretch', marginTop: 20 } });
