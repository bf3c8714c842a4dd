import { logException } from '@/app/logging';
import { HALDEN_CREST_PARTNER, track } from '@/app/tracking';
import { getIsAuthenticated, setAuthenticatedCacheState } from '@/Auth';
import { AuthStatus, Errors, type LoginAction } from '@/Services';
import { getLogoutSignal } from '@/state/session';

import { openLinkAfterSignIn, type SignInScreenProps } from './openLinkAfterSignIn';
import { storeOrganisationIfComplete } from './storeOrganisationIfComplete';
import { type IdentifyFeatureFlagUser, setUpLoginSession } from './setUpLoginSession';
import { constructTraitsFromAuthPayload, getFeatureFlagUser, type SuccessfulSignIn } from './userTraits';

export interface SignInScreenContext {
  /** `rid` is the ID from the link that confirms the email address of a new account. */
  route: { params?: { rid?: string } } & SignInScreenProps['route'];
  navigation: { setParams(params: { rid: undefined }): void } & SignInScreenProps['navigation'];
  /** Whether the organisation belongs to the partner Halden Crest. Only analytics uses this. */
  isHaldenCrestGroup: boolean;
  setLoginErrorWithTranslation: (key: LoginErrorKey) => void;
  identifyFeatureFlagUser: IdentifyFeatureFlagUser;
}

export type LoginErrorKey =
  | 'login.errors.invalid_credentials'
  | 'login.errors.account_locked'
  | 'login.errors.not_found'
  | 'login.errors.default';

const errorKeys: Partial<Record<string, LoginErrorKey>> = {
  [Errors.InvalidCredentialsError]: 'login.errors.invalid_credentials',
  [Errors.AccountLockedError]: 'login.errors.account_locked',
};

const handleLoginError = (error: string): LoginErrorKey => errorKeys[error] ?? 'login.errors.default';

interface SignInOutcome extends SignInScreenContext {
  subdomain: string;
  response: SuccessfulSignIn | { status: AuthStatus.ERROR; error: string };
  isFirstLogin: boolean;
  loginAction: LoginAction;
}

/**
 * Starts a login session and resolves with `true`, or shows an error message and resolves with `false`. After a
 * successful sign-in, the signed-in screens appear before the promise resolves.
 */
export const handleAuthResponse = async ({
  subdomain,
  response,
  isFirstLogin,
  loginAction,
  isHaldenCrestGroup,
  route,
  navigation,
  setLoginErrorWithTranslation,
  identifyFeatureFlagUser,
}: SignInOutcome): Promise<boolean> => {
  const fail = (error: string) => {
    setLoginErrorWithTranslation(handleLoginError(error));
    track('login-failed', { subdomain });
    return false;
  };
  if (response.status !== AuthStatus.SUCCESS) return fail(response.error);
  // During a slow sign-in, the user can go back, and another user may sign in.
  if (getIsAuthenticated()) return false;
  try {
    await storeOrganisationIfComplete(response);
    await setAuthenticatedCacheState(response);
  } catch (error) {
    logException(error);
    return fail(Errors.ServerError);
  }
  const logoutSignal = getLogoutSignal();
  const partner = isHaldenCrestGroup ? HALDEN_CREST_PARTNER : null;
  await Promise.all([
    openLinkAfterSignIn(logoutSignal, { route, navigation }),
    setUpLoginSession(logoutSignal, {
      user: getFeatureFlagUser(response, subdomain),
      identifyFeatureFlagUser,
      traits: { ...constructTraitsFromAuthPayload(response), partner },
      loginAction,
      isFirstLogin,
    }),
  ]);
  return true;
};
