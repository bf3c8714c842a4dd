import { identifyBrazeUser } from '@/app/braze';
import type { useFeatureFlagUserContext } from '@/app/featureFlags';
import { getItem, LocalStoreKey } from '@/app/localstorage';
import { logException } from '@/app/logging';
import { HALDEN_CREST_PARTNER, identify, track } from '@/app/tracking';
import { setAuthenticatedCacheState } from '@/Auth';
import { updateDbUserLocaleIfNeeded } from '@/localisation/userLocale';
import { crashReports } from '@/platform/crashReports';
import { device } from '@/platform/device';
import { getSubdomain, LoginAction, updateUser } from '@/Services';
import { client } from '@/state';

import { keepOrganisation } from './keepOrganisation';
import { readCoachEntitlement } from './readCoachEntitlement';
import { constructTraitsFromAuthPayload, type SignInRecord } from './userTraits';

const identifyForAnalytics = async (record: SignInRecord) => {
  const { data } = await getSubdomain(record.subdomain ?? '', client);
  const partner = data?.group?.isHaldenCrestGroup ? HALDEN_CREST_PARTNER : null;
  await identify(record.id, { ...constructTraitsFromAuthPayload(record), partner });
};

/** Turns what the link's token brought into a session. The signed-in screens show long before it is done. */
export const setUpTokenSession = async (
  record: SignInRecord,
  { identifyFeatureFlagUser }: Pick<ReturnType<typeof useFeatureFlagUserContext>, 'identifyFeatureFlagUser'>,
): Promise<void> => {
  const { id, token, locationId, departmentId, qiroEntitlement } = record;
  await keepOrganisation(record);
  const subdomain = await getItem(LocalStoreKey.Subdomain).catch(() => null);
  await setAuthenticatedCacheState({ token });
  crashReports.setUser({ id });
  await identifyFeatureFlagUser({
    userId: id,
    subdomain,
    locationId,
    departmentId,
    qiroEntitlement: readCoachEntitlement(qiroEntitlement),
  }).catch(logException);
  await identifyForAnalytics(record);
  void identifyBrazeUser(client, id);
  await updateUser({ timezone: device.timeZone() });
  await updateDbUserLocaleIfNeeded();
  track('login-successful', {
    subdomain: subdomain ?? undefined,
    isFirstLogin: false,
    loginAction: LoginAction.MAGIC_LINK,
    type: 'success',
  });
};
