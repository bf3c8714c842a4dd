import { StyleSheet, View } from 'react-native';

import { HideAccessibilityElements } from '@/design/accessibility';
import { BodyText } from '@/design/text';
import { TextLink } from '@/design/TextLink';
import { useTheme } from '@/design/theme';
import { Trans, useTranslation } from '@/localisation';

import { LoginWrapper, ScrollingPage } from '../frame';
import { CrossedFingers } from './CrossedFingers';
import { SupportLink } from './SupportLink';

/**
 * Confirms the request without revealing whether the email address is registered, because the address may belong to
 * another person.
 */
export const OrganisationNameSentMessage = ({ email, onRetry }: { email: string; onRetry: () => void }) => {
  const { t } = useTranslation('logged_out');
  const { colors, typography } = useTheme();

  return (
    <ScrollingPage>
      <LoginWrapper showLogo={false} title={t('find_organisation.submit_success.title')}>
        <View style={styles.message} testID="successMessage">
          <HideAccessibilityElements style={styles.picture}>
            <CrossedFingers height={80} width={80} />
          </HideAccessibilityElements>
          <BodyText align="center" sizes={[16]}>
            <Trans
              components={{
                bold: <SupportLink color={colors.text.primary} sizes={[16]} weight={typography.fontWeights.bold} />,
              }}
              i18nKey="logged_out:find_organisation.submit_success.body_1"
              values={{ email }}
            />
          </BodyText>
          <BodyText align="center" sizes={[16]}>
            <Trans
              components={{ retry_link: <TextLink onPress={onRetry} sizes={[16]} /> }}
              i18nKey="logged_out:find_organisation.submit_success.body_2"
            />
          </BodyText>
        </View>
      </LoginWrapper>
    </ScrollingPage>
  );
};

const styles = StyleSheet.create({
  message: { gap: 24, width: '100%', maxWidth: 400, marginTop: 32 },
  picture: { alignItems: 'center' },
});
