import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import type { useFeatureFlagUserContext } from '@/app/featureFlags';
import { logException } from '@/app/logging';
import { HideAccessibilityElements } from '@/design/accessibility';
import { useTheme } from '@/design/theme';
import { useTranslation } from '@/localisation';
import { setUpMagicLinkSession } from '@/Login';
import { AuthStatus, Errors, type loginWithToken, withLoginWithToken } from '@/Services';

import { LoginWrapper, ScrollingPage } from '../frame';
import { useSignInScreenProps } from '../linkAfterSignIn';
import type { AuthParamList } from '../routes';
import { MagicLinkErrorView } from './MagicLinkErrorView';

interface Props extends Pick<ReturnType<typeof useFeatureFlagUserContext>, 'identifyFeatureFlagUser'> {
  loginWithToken: (variables: { token: string; isMobile: boolean }) => ReturnType<typeof loginWithToken>;
}

const LoginWithToken = ({ token, identifyFeatureFlagUser, ...props }: Props & { token: string }) => {
  const { t } = useTranslation('logged_out');
  const { colors } = useTheme();
  const [loginError, setLoginError] = useState<Errors>();
  const linkAfterSignIn = useSignInScreenProps();

  const signIn = async () => {
    const result = await props.loginWithToken({ token, isMobile: true });
    if (result.status === AuthStatus.ERROR) setLoginError(result.error);
    else await setUpMagicLinkSession(result, { identifyFeatureFlagUser, ...linkAfterSignIn });
  };

  const signInOnce = useRef(signIn);
  useEffect(() => {
    signInOnce.current().catch((error: unknown) => {
      logException(error);
      setLoginError(Errors.ServerError);
    });
  }, []);

  return (
    <ScrollingPage>
      {loginError ? (
        <MagicLinkErrorView error={loginError} />
      ) : (
        <LoginWrapper title={t('login_with_token.loading.title')}>
          <HideAccessibilityElements style={styles.spinner}>
            <ActivityIndicator color={colors.text.primary} size="small" />
          </HideAccessibilityElements>
        </LoginWrapper>
      )}
    </ScrollingPage>
  );
};

/**
 * Signs the user in with the magic link that opened this screen. `key` restarts the sign-in if another magic link
 * arrives.
 */
const LoginWithLink = (props: Props) => {
  const { token = '' } = useRoute<RouteProp<AuthParamList, 'SignInWithToken'>>().params ?? {};
  return <LoginWithToken {...props} key={token} token={token} />;
};

export const LoginWithTokenScreen = withLoginWithToken(LoginWithLink);

const styles = StyleSheet.create({
  spinner: { marginTop: 24 },
});
