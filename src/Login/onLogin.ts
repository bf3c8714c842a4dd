import { getItem, LocalStoreKey } from '@/app/localstorage';
import { logMessage } from '@/app/logging';
import { AuthStatus, Errors, login } from '@/Services';

import { setAuthenticatedCacheState } from './handlers/setAuthenticatedCacheState';

const errorTexts = {
  [Errors.InvalidCredentialsError]: 'login.errors.invalid_credentials',
  [Errors.AccountLockedError]: 'login.errors.account_locked',
} as const;

type ErrorText = (typeof errorTexts)[keyof typeof errorTexts] | 'login.errors.default';

const isTold = (error: Errors): error is keyof typeof errorTexts => error in errorTexts;

/** Signs in, after which the app shows what is behind. Gives the text to show when that fails. */
export const onLogin = async (credentials: { emailAddress: string; password: string }): Promise<ErrorText | null> => {
  const groupId = await getItem(LocalStoreKey.GroupId);
  if (!groupId) {
    logMessage('groupId not found in local storage', 'warning');
    return 'login.errors.default';
  }
  const result = await login({ ...credentials, groupId, isMobile: true });
  if (result.status === AuthStatus.ERROR) {
    return isTold(result.error) ? errorTexts[result.error] : 'login.errors.default';
  }
  await setAuthenticatedCacheState({ token: result.token });
  return null;
};
