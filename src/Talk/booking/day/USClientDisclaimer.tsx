import { StyleSheet } from 'react-native';

import { Card } from '@/design/Card';
import { BodyText } from '@/design/text';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

/** During the session, the user must be in the state where the practitioner is licensed. */
export const USClientDisclaimer = () => {
  const { t } = useTranslation('talk');

  return (
    <Card bordered style={styles.box}>
      <BodyText sizes={[FontSizes.fontSize12]}>{t('booking_flow.disclaimer')}</BodyText>
    </Card>
  );
};

const styles = StyleSheet.create({
  box: { marginTop: 16, borderRadius: 8 },
});
