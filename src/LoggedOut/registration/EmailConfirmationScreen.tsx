import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { Trans, useTranslation } from '@/localisation';

import { LoginWrapper, ScrollingPage } from '../frame';
import type { AuthParamList } from '../routes';

export const EmailConfirmationScreen = () => {
  const { t } = useTranslation('logged_out');
  const { bold } = useTheme().typography.fontWeights;
  const { email = '' } = useRoute<RouteProp<AuthParamList, 'EmailConfirmation'>>().params ?? {};

  return (
    <ScrollingPage>
      <LoginWrapper title={t('email_confirmation.title')}>
        <BodyText align="center" sizes={[16]} style={[styles.paragraph, styles.first]}>
          <Trans
            components={{ bold: <BodyText sizes={[16]} weight={bold} /> }}
            i18nKey="logged_out:email_confirmation.body_1"
            values={{ email }}
          />
        </BodyText>
        <BodyText align="center" sizes={[16]} style={styles.paragraph}>
          {t('email_confirmation.body_2')}
        </BodyText>
      </LoginWrapper>
    </ScrollingPage>
  );
};

const styles = StyleSheet.create({
  paragraph: { width: '100%', maxWidth: 400, marginBottom: 20 },
  first: { marginTop: 24 },
});
