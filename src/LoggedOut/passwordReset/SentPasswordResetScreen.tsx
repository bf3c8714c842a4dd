import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { RouteName } from '@/app/navigation/routeNames';
import { BodyText } from '@/design/text';
import { TextLink } from '@/design/TextLink';
import { useTheme } from '@/design/theme';
import { Trans, useTranslation } from '@/localisation';

import { LoginWrapper, ScrollingPage } from '../frame';
import type { AuthParamList } from '../routes';

export const SentPasswordResetScreen = () => {
  const { t } = useTranslation('logged_out');
  const { typography } = useTheme();
  const navigation = useNavigation();
  const { emailAddress } = useRoute<RouteProp<AuthParamList, 'SentPasswordReset'>>().params ?? {};

  return (
    <ScrollingPage>
      <LoginWrapper title={t('sent_password_reset.title')}>
        <View style={styles.text}>
          {/* When the user reloads the page in a browser, the email address is lost. */}
          {emailAddress ? (
            <BodyText align="center" sizes={[16]}>
              <Trans
                components={{ bold: <BodyText sizes={[16]} weight={typography.fontWeights.bold} /> }}
                i18nKey="logged_out:sent_password_reset.body_1"
                values={{ email: emailAddress }}
              />
            </BodyText>
          ) : null}
          <BodyText align="center" sizes={[16]}>
            {t('sent_password_reset.body_2')}
          </BodyText>
          <BodyText align="center" sizes={[14]}>
            {t('sent_password_reset.body_3.text')}{' '}
            <TextLink onPress={() => navigation.navigate(RouteName.ForgotPassword)} sizes={[14]}>
              {t('sent_password_reset.body_3.link')}
            </TextLink>
          </BodyText>
        </View>
      </LoginWrapper>
    </ScrollingPage>
  );
};

const styles = StyleSheet.create({
  text: { gap: 20, width: '100%', maxWidth: 400, marginTop: 24 },
});
