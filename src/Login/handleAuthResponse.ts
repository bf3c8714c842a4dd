import type { NavigationAction } from '@react-navigation/native';

import { identifyBrazeUser } from '@/app/braze';
import type { useFeatureFlagUserContext } from '@/app/featureFlags';
import { logException } from '@/app/logging';
import { handleColdStartDeeplinkState } from '@/app/navigation/deeplinks';
import { HALDEN_CREST_PARTNER, identify, track } from '@/app/tracking';
import { setAuthenticatedCacheState } from '@/Auth';
import { updateDbUserLocaleIfNeeded } from '@/localisation/userLocale';
import { crashReports } from '@/platform/crashReports';
import { device } from '@/platform/device';
import { AuthStatus, Errors, type LoginAction, updateUser } from '@/Services';
import { client } from '@/state';

import { keepOrganisation } from './keepOrganisation';
import { readCoachEntitlement } from './readCoachEntitlement';
import { constructTraitsFromAuthPayload, type SignInRecord } from './userTraits';

type IdentifyFeatureFlagUser = ReturnType<typeof useFeatureFlagUserContext>['identifyFeatureFlagUser'];

export interface SignInScreen {
  route: { params?: { navActionAfterAuth?: NavigationAction | null; rid?: string } };
  navigation: {
    dispatch(action: NavigationAction): void;
    setParams(params: { navActionAfterAuth?: null; rid?: undefined }): void;
  };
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

type Person = Parameters<IdentifyFeatureFlagUser>[0];

interface NewSession extends Person {
  token: string;
  identifyFeatureFlagUser: IdentifyFeatureFlagUser;
}

/**
 * Begins the session. The signed-in screens show after the first step, and the others go on behind them. Only the first
 * one can fail.
 */
const initialiseUser = async ({ token, identifyFeatureFlagUser, ...user }: NewSession): Promise<void> => {
  await setAuthenticatedCacheState({ token });
  await identifyFeatureFlagUser(user).catch(logException);
  await updateUser({ timezone: device.timeZone() });
  await updateDbUserLocaleIfNeeded();
};

/** Tells analytics and the messaging service who has signed in. */
const identifyLoggedInUser = async (record: SignInRecord, isHaldenCrestGroup: boolean): Promise<void> => {
  const partner = isHaldenCrestGroup ? HALDEN_CREST_PARTNER : null;
  await identify(record.id, { ...constructTraitsFromAuthPayload(record), partner });
  await identifyBrazeUser(client, record.id);
};

/** Opens what a link wanted before the sign-in: first the one that came meanwhile, then the one that started the app. */
const handlePossibleDeepLinkAfterLogin = ({ route, navigation }: Pick<SignInScreen, 'route' | 'navigation'>): void => {
  const { navActionAfterAuth } = route.params ?? {};
  if (navActionAfterAuth) {
    navigation.setParams({ navActionAfterAuth: null });
    navigation.dispatch(navActionAfterAuth);
  }
  handleColdStartDeeplinkState({ client, navigation });
};

interface SignInOutcome extends SignInScreen {
  subdomain: string;
  response: SignInRecord | { status: AuthStatus.ERROR; error: string };
  isFirstLogin: boolean;
  loginAction: LoginAction;
}

/** Turns the result of a sign-in into a session, or into the text that tells why there is none. Answers whether it did. */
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
  await keepOrganisation(response);
  try {
    await initialiseUser({
      token: response.token,
      userId: response.id,
      subdomain,
      locationId: response.locationId,
      departmentId: response.departmentId,
      qiroEntitlement: readCoachEntitlement(response.qiroEntitlement),
      identifyFeatureFlagUser,
    });
  } catch (error) {
    logException(error);
    return fail(Errors.ServerError);
  }
  crashReports.setUser({ id: response.id });
  await identifyLoggedInUser(response, isHaldenCrestGroup);
  handlePossibleDeepLinkAfterLogin({ route, navigation });
  track('login-successful', { subdomain, isFirstLogin, loginAction, type: 'success' });
  return true;
};
