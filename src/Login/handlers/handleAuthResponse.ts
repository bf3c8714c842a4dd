import { track } from '@/app/tracking';
import { crashReports } from '@/platform/crashReports';
import { AuthStatus, type LoginAction, readCoachEntitlement } from '@/Services';

import type { SignInResult } from './constructTraitsFromAuthPayload';
import { handleLoginError, type LoginErrorKey } from './handleLoginError';
import {
  handlePossibleDeepLinkAfterLogin,
  type SignInNavigation,
  type SignInRoute,
} from './handlePossibleDeepLinkAfterLogin';
import { identifyLoggedInUser } from './identifyLoggedInUser';
import { type IdentifyFeatureFlagUser, initialiseUser } from './initialiseUser';
import { keepOrganisation } from './keepOrganisation';

export interface SignInScreen {
  route: SignInRoute;
  navigation: SignInNavigation;
  isHaldenCrestGroup: boolean;
  setLoginErrorWithTranslation: (key: LoginErrorKey) => void;
  identifyFeatureFlagUser: IdentifyFeatureFlagUser;
}

interface SignInOutcome extends SignInScreen {
  subdomain: string;
  response: SignInResult;
  isFirstLogin: boolean;
  loginAction: LoginAction;
}

/** Turns the result of a sign-in into a session, or into the text that tells why there is none. */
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
}: SignInOutcome): Promise<void> => {
  if (response.status !== AuthStatus.SUCCESS) {
    setLoginErrorWithTranslation(handleLoginError(response.error));
    track('login-failed', { subdomain });
    return;
  }
  await keepOrganisation(response);
  await initialiseUser({
    token: response.token,
    userId: response.id,
    subdomain,
    locationId: response.locationId,
    departmentId: response.departmentId,
    qiroEntitlement: readCoachEntitlement(response.qiroEntitlement),
    identifyFeatureFlagUser,
  });
  crashReports.setUser({ id: response.id });
  await identifyLoggedInUser(response, isHaldenCrestGroup);
  handlePossibleDeepLinkAfterLogin({ route, navigation });
  track('login-successful', { subdomain, isFirstLogin, loginAction, type: 'success' });
};
