import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { RouteName } from '@/app/navigation/routeNames';
import { ErrorState } from '@/Common/ErrorState';
import { Button } from '@/design/Button';
import { formStyle } from '@/design/ContentContainer';
import LoadingIndicator from '@/design/Loading';
import { useTranslation } from '@/localisation';

import { ScrollingPage } from '../frame';
import type { AuthParamList } from '../routes';
import { useAccountConfirmation } from './useAccountConfirmation';

type Params = NonNullable<AuthParamList['SSOConfirmAccount']>;

const AccountConfirmation = ({ rid, navActionAfterAuth }: Params) => {
  const { t } = useTranslation('logged_out');
  const navigation = useNavigation();
  const { subdomain, isSignInRefused, hasFailed } = useAccountConfirmation({ rid, navActionAfterAuth });

  return (
    <ScrollingPage contentContainerStyle={styles.page}>
      {hasFailed || isSignInRefused ? <ErrorState /> : <LoadingIndicator />}
      {/* The link is used up, but the account is confirmed. */}
      {isSignInRefused && (
        <Button
          onPress={() => navigation.navigate(RouteName.SignInUsingSSO, { subdomain, navActionAfterAuth })}
          size="medium"
          style={formStyle}
          title={t('sso.continue_button.label')}
        />
      )}
    </ScrollingPage>
  );
};

/** Opened by the link of the verification mail. The next link may find this screen still open, and begins anew. */
export const SSOConfirmAccountScreen = () => {
  const { params } = useRoute<RouteProp<AuthParamList, 'SSOConfirmAccount'>>();
  return <AccountConfirmation {...params} key={params?.rid} />;
};

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center', padding: 20 },
});
