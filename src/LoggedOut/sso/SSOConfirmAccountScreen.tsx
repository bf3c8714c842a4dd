import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { ErrorState } from '@/Common/ErrorState';
import { Button } from '@/design/Button';
import { formWidthStyle } from '@/design/ContentContainer';
import LoadingIndicator from '@/design/Loading';
import { useTranslation } from '@/localisation';

import { ScrollingPage } from '../frame';
import type { AuthParamList } from '../routes';
import { useAccountConfirmation } from './useAccountConfirmation';

const AccountConfirmation = ({ verificationId }: { verificationId?: string }) => {
  const { t } = useTranslation('logged_out');
  const { needsSignIn, openSignIn, hasFailed } = useAccountConfirmation(verificationId);

  return (
    <ScrollingPage contentContainerStyle={styles.page}>
      {hasFailed || needsSignIn ? <ErrorState /> : <LoadingIndicator />}
      {needsSignIn && (
        <View style={formWidthStyle}>
          <Button onPress={openSignIn} size="medium" title={t('sso.continue_button.label')} />
        </View>
      )}
    </ScrollingPage>
  );
};

/**
 * Confirms the email address with the verification link that opened this screen. `key` restarts the confirmation if
 * another link arrives.
 */
export const SSOConfirmAccountScreen = () => {
  const { params } = useRoute<RouteProp<AuthParamList, 'SSOConfirmAccount'>>();
  return <AccountConfirmation key={params?.rid} verificationId={params?.rid} />;
};

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center', padding: 20 },
});
