import { logMessage } from '@/app/logging';
import { track } from '@/app/tracking';
import { handleAuthResponse, type SignInScreen } from '@/Login';
import { login, LoginAction } from '@/Services';

interface Attempt extends SignInScreen {
  /** Empty, as the subdomain, where the device has none. */
  groupId: string;
  subdomain: string;
  emailAddress: string;
  password: string;
  setSignInButtonLoadingState: (isLoading: boolean) => void;
}

/** Signs in by password, and returns when the session is set up or the failure is told. */
export const onLogin = async ({
  groupId,
  subdomain,
  emailAddress,
  password,
  setSignInButtonLoadingState,
  ...screen
}: Attempt): Promise<void> => {
  setSignInButtonLoadingState(true);
  track('login-button-clicked', { subdomain });

  const fail = (missing: 'groupId' | 'subdomain') => {
    track('login-failed', { subdomain: subdomain || 'unknown-subdomain' });
    logMessage(`${missing} not found in local storage`, 'warning');
    setSignInButtonLoadingState(false);
    screen.setLoginErrorWithTranslation('login.errors.default');
  };
  if (!groupId) return fail('groupId');
  if (!subdomain) return fail('subdomain');

  const isSignedIn = await handleAuthResponse({
    ...screen,
    subdomain,
    response: await login({ groupId, emailAddress, password, isMobile: true }),
    isFirstLogin: false,
    loginAction: LoginAction.DIRECT_LOGIN,
  });
  // Otherwise the signed-in screens are there already. On a slow disk they take a while to come.
  if (!isSignedIn) setSignInButtonLoadingState(false);
};
