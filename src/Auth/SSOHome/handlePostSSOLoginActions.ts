import { identifyBrazeUser } from '@/app/braze';
import type { useFeatureFlagUserContext } from '@/app/featureFlags';
import { getItem, LocalStoreKey } from '@/app/localstorage';
import { logException } from '@/app/logging';
import { track } from '@/app/tracking';
import { crashReports } from '@/platform/crashReports';
import { device } from '@/platform/device';
import { LoginAction } from '@/Services/Login/vocabulary';
import { readCoachEntitlement } from '@/Services/readCoachEntitlement';
import { UPDATE_USER_MUTATION, USER_ID_QUERY } from '@/Services/User/user.services';
import { client, watched } from '@/state';

import { getIsFirstLogin } from './getIsFirstLogin';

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
