import { StyleSheet } from 'react-native';

import { Alert } from '@/design/Alert';
import { Button, ButtonVariant } from '@/design/Button';
import { formWidthStyle } from '@/design/ContentContainer';
import { useTranslation } from '@/localisation';

/** Error message for help contents that couldn't be loaded. Tells the user whom to call instead. */
export const ServicesAlert = ({ onRetry }: { onRetry: () => void }) => {
  const { t } = useTranslation('help');

  return (
    <Alert
      body={t('eap_service.error.description')}
      orientation="vertical"
      outerStyle={formWidthStyle}
      title={t('eap_service.error.title')}
      variant="error"
    >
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
