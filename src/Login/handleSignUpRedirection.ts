import { getItem, LocalStoreKey } from '@/app/localstorage';
import { logException } from '@/app/logging';
import { openHome } from '@/app/navigation/openHome';
import { AuthStatus, confirmAndAuthUser, Errors, LoginAction } from '@/Services';

import { handleAuthResponse, type SignInScreen } from './handleAuthResponse';

const handleRedirectError = (
  error: string,
  setLoginErrorWithTranslation: SignInScreen['setLoginErrorWithTranslation'],
): void =>
  setLoginErrorWithTranslation(error === Errors.NotFoundError ? 'login.errors.not_found' : 'login.errors.default');

/** Signs in whoever came by the link that confirms a new account's address. */
export const handleSignUpRedirection = async (screen: SignInScreen): Promise<void> => {
  const { route, navigation, setLoginErrorWithTranslation } = screen;
  const rid = route.params?.rid;
  if (!rid) return;
  const response = await confirmAndAuthUser({ rid });
  const subdomain = await getItem(LocalStoreKey.Subdomain).catch(() => null);
  if (!subdomain) logException(new Error('Missing subdomain from Local Store in Login.'));
  await handleAuthResponse({
    ...screen,
    subdomain: subdomain || 'unknown-subdomain',
    response,
    isFirstLogin: true,
    loginAction: LoginAction.EMAIL_CONFIRMATION,
  });
  if (response.status === AuthStatus.ERROR) {
    navigation.setParams({ rid: undefined });
    handleRedirectError(response.error, setLoginErrorWithTranslation);
  } else {
    navigation.dispatch(openHome);
  }
};
