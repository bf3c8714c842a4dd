import type { useFeatureFlagUserContext } from '@/app/featureFlags';
import { logException } from '@/app/logging';
import { updateDbUserLocaleIfNeeded } from '@/localisation/userLocale';
import { device } from '@/platform/device';
import { updateUser } from '@/Services';

import { setAuthenticatedCacheState } from './setAuthenticatedCacheState';

export type IdentifyFeatureFlagUser = ReturnType<typeof useFeatureFlagUserContext>['identifyFeatureFlagUser'];

type Person = Parameters<IdentifyFeatureFlagUser>[0];

interface NewSession extends Person {
  token: string;
  identifyFeatureFlagUser: IdentifyFeatureFlagUser;
}

/** Begins the session. The signed-in screens show after the first step, and the others go on behind them. */
export const initialiseUser = async ({ token, identifyFeatureFlagUser, ...user }: NewSession): Promise<void> => {
  await setAuthenticatedCacheState({ token });
  await identifyFeatureFlagUser(user).catch(logException);
  await updateUser({ timezone: device.timeZone() });
  await updateDbUserLocaleIfNeeded();
};
