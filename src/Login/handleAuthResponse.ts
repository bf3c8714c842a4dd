import { logException } from '@/app/logging';
import { HALDEN_CREST_PARTNER, track } from '@/app/tracking';
import { setAuthenticatedCacheState } from '@/Auth';
import { AuthStatus, Errors, type LoginAction } from '@/Services';
import { getSession } from '@/state/session';

import { followWaitingLink, type WaitingScreen } from './followWaitingLink';
import { keepOrganisation } from './keepOrganisation';
import { type IdentifyFeatureFlagUser, setUpSession } from './setUpSession';
import { constructTraitsFromAuthPayload, getFeatureFlagUser, type SignInRecord } from './userTraits';

export interface SignInScreen {
  route: { params?: { rid?: string } } & WaitingScreen['route'];
  navigation: { setParams(params: { rid: undefined }): void } & WaitingScreen['navigation'];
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

/** Which text tells why a sign-in was refused. */
const handleLoginError = (error: string): LoginErrorKey => errorKeys[error] ?? 'login.errors.default';

interface SignInOutcome extends SignInScreen {
  subdomain: string;
  response: SignInRecord | { status: AuthStatus.ERROR; error: string };
  isFirstLogin: boolean;
  loginAction: LoginAction;
}

/**
 * Turns the result of a sign-in into a session, or into the text that tells why there is none. Answers whether it did, when
 * everybody has been told. The signed-in screens show long before.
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
  try {
    await keepOrganisation(response);
    await setAuthenticatedCacheState(response);
  } catch (error) {
    logException(error);
    return fail(Errors.ServerError);
  }
  const session = getSession();
  const partner = isHaldenCrestGroup ? HALDEN_CREST_PARTNER : null;
  await Promise.all([
    followWaitingLink(session, { route, navigation }),
    setUpSession(session, {
      user: getFeatureFlagUser(response, subdomain),
      identifyFeatureFlagUser,
      traits: { ...constructTraitsFromAuthPayload(response), partner },
      loginAction,
      isFirstLogin,
    }),
  ]);
  return true;
};
