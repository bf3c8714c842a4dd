import { identifyBrazeUser } from '@/app/braze';
import type { useFeatureFlagUserContext } from '@/app/featureFlags';
import { getItem, LocalStoreKey } from '@/app/localstorage';
import { logException } from '@/app/logging';
import { track } from '@/app/tracking';
import { firstLoginCustomClaim, getCurrentIdToken } from '@/Auth/auth0Client/credentials';
import { crashReports } from '@/platform/crashReports';
import { device } from '@/platform/device';
import { LoginAction } from '@/Services/Login/LoginAction';
import { UPDATE_USER_MUTATION, USER_ID_QUERY } from '@/Services/User/user.services';
import { client, watched } from '@/state';

import { readCoachEntitlement } from './readCoachEntitlement';
import { USER_LOGIN_DATES_QUERY } from './userLoginDatesQuery';

/** Names hold letters beyond ASCII, which `atob` gives byte by byte. */
const decode = (part: string): Record<string, unknown> => {
  const bytes = Uint8Array.from(atob(part.replaceAll('-', '+').replaceAll('_', '/')), (sign) => sign.charCodeAt(0));
  return JSON.parse(new TextDecoder().decode(bytes));
};

/** What the identity provider says of the person. The signature was its client's to check. */
const getDecodedIdToken = async (): Promise<Record<string, unknown> | null> => {
  const payload = (await getCurrentIdToken())?.split('.')[1];
  return payload ? decode(payload) : null;
};

const getIsFirstLoginCustomClaim = async (): Promise<unknown> => {
  const claims = await getDecodedIdToken();
  return claims && Object.hasOwn(claims, firstLoginCustomClaim) ? claims[firstLoginCustomClaim] : false;
};

/** Whether this sign-in is the person's first. Nothing when the service doesn't know. */
const getIsFirstLogin = async (usesIdToken: boolean): Promise<unknown> => {
  if (usesIdToken) return getIsFirstLoginCustomClaim();
  const { data } = await client.query({ query: USER_LOGIN_DATES_QUERY });
  const { activationDate, lastLogin } = data?.user ?? {};
  return activationDate ? lastLogin === activationDate : undefined;
};

interface Landing {
  /** As the sign-in screen knows it. */
  subdomain?: string;
  identifyFeatureFlagUser: ReturnType<typeof useFeatureFlagUserContext>['identifyFeatureFlagUser'];
  /** Whether the ID token tells a first sign-in. */
  usesIdToken: boolean;
}

/** A step that fails is reported, and the next ones run without its result. */
const attempt = async <Result>(step: () => Promise<Result>): Promise<Result | undefined> => {
  try {
    return await step();
  } catch (error) {
    logException(error);
    return undefined;
  }
};

/** Sets up whoever came through single sign-on, as the sign-in by password does on its own way. Never fails. */
export const handlePostSSOLoginActions = async (landing: Landing): Promise<void> => {
  const user = (await attempt(() => client.query({ query: USER_ID_QUERY })))?.data?.user;
  const subdomain = landing.subdomain || (await attempt(() => getItem(LocalStoreKey.Subdomain))) || undefined;
  if (user) {
    crashReports.setUser({ id: user.id });
    await attempt(() =>
      landing.identifyFeatureFlagUser({
        userId: user.id,
        subdomain,
        locationId: user.locationData?.id,
        departmentId: user.departmentData?.id,
        qiroEntitlement: readCoachEntitlement(user.qiroEntitlement),
      }),
    );
    await identifyBrazeUser(client, user.id);
  }
  const isFirstLogin = await attempt(() => getIsFirstLogin(landing.usesIdToken));
  track('login-successful', {
    subdomain,
    loginAction: LoginAction.SSO_LOGIN,
    isFirstLogin: typeof isFirstLogin === 'boolean' ? isFirstLogin : undefined,
    type: 'success',
  });
  await attempt(() =>
    client.mutate({
      mutation: UPDATE_USER_MUTATION,
      variables: { userInput: { timezone: device.timeZone(), explicitHealthDataConsentGiven: true } },
      refetchQueries: watched('withUser'),
    }),
  );
};
