import { getItem, LocalStoreKey } from '@/app/localstorage';
import { HALDEN_CREST_PARTNER } from '@/app/tracking';
import { getIsAuthenticated, setAuthenticatedCacheState } from '@/Auth';
import { getSubdomain, LoginAction } from '@/Services';
import { client } from '@/state';
import { getLogoutSignal } from '@/state/session';

import { openLinkAfterSignIn, type SignInScreenProps } from './openLinkAfterSignIn';
import { storeOrganisationIfComplete } from './storeOrganisationIfComplete';
import { type IdentifyFeatureFlagUser, setUpLoginSession } from './setUpLoginSession';
import { constructTraitsFromAuthPayload, getFeatureFlagUser, type SuccessfulSignIn } from './userTraits';

const findTraits = async (record: SuccessfulSignIn) => {
  const { data } = await getSubdomain(record.subdomain ?? '', client);
  const partner = data?.group?.isHaldenCrestGroup ? HALDEN_CREST_PARTNER : null;
  return { ...constructTraitsFromAuthPayload(record), partner };
};

/**
 * Starts a login session after a sign-in with a magic link. The signed-in screens appear before the promise resolves.
 */
export const setUpMagicLinkSession = async (
  record: SuccessfulSignIn,
  { identifyFeatureFlagUser, ...screen }: SignInScreenProps & { identifyFeatureFlagUser: IdentifyFeatureFlagUser },
): Promise<void> => {
  // During a slow sign-in, the user can go back, and another user may sign in.
  if (getIsAuthenticated()) return;
  await storeOrganisationIfComplete(record);
  await setAuthenticatedCacheState(record);
  const logoutSignal = getLogoutSignal();
  void openLinkAfterSignIn(logoutSignal, screen);
  const subdomain = await getItem(LocalStoreKey.Subdomain).catch(() => null);
  await setUpLoginSession(logoutSignal, {
    user: getFeatureFlagUser(record, subdomain),
    identifyFeatureFlagUser,
    traits: findTraits(record),
    loginAction: LoginAction.MAGIC_LINK,
    isFirstLogin: false,
  });
};
