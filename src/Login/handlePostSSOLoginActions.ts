import { getItem, LocalStoreKey } from '@/app/localstorage';
import { firstLoginCustomClaim, getCurrentIdToken } from '@/Auth/auth0Client/credentials';
import { device } from '@/platform/device';
import { LoginAction } from '@/Services/Login/LoginAction';
import { UPDATE_USER_MUTATION, USER_ID_QUERY } from '@/Services/User/user.services';
import { client, watched } from '@/state';

import { findNewcomer } from './findNewcomer';
import { readCoachEntitlement } from './readCoachEntitlement';
import { type IdentifyFeatureFlagUser, setUpSession } from './setUpSession';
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

const getIsFirstLoginCustomClaim = async (): Promise<boolean | undefined> => {
  const claims = await getDecodedIdToken();
  const claim = claims && Object.hasOwn(claims, firstLoginCustomClaim) ? claims[firstLoginCustomClaim] : false;
  return typeof claim === 'boolean' ? claim : undefined;
};

/** Whether this sign-in is the person's first. Nothing when the service doesn't know. */
const getIsFirstLogin = async (usesIdToken: boolean): Promise<boolean | undefined> => {
  if (usesIdToken) return getIsFirstLoginCustomClaim();
  const { data } = await client.query({ query: USER_LOGIN_DATES_QUERY });
  const { activationDate, lastLogin } = data?.user ?? {};
  return activationDate ? lastLogin === activationDate : undefined;
};

interface Landing {
  /** As the sign-in screen knows it. */
  subdomain?: string;
  identifyFeatureFlagUser: IdentifyFeatureFlagUser;
  /** Whether the ID token tells a first sign-in. The flag for it is the person's own. */
  usesIdToken: () => boolean;
}

const updateRecord = () =>
  client.mutate({
    mutation: UPDATE_USER_MUTATION,
    variables: { userInput: { timezone: device.timeZone(), explicitHealthDataConsentGiven: true } },
    refetchQueries: watched('withUser'),
  });

const findUser = async () => {
  const { data } = await client.query({ query: USER_ID_QUERY });
  if (!data?.user) throw new Error('The service gave no user.');
  return data.user;
};

/** Sets up whoever came through single sign-on, as the sign-in by password does on its own way. Never fails. */
export const handlePostSSOLoginActions = async (session: AbortSignal, landing: Landing): Promise<void> => {
  const { identifyFeatureFlagUser, usesIdToken } = landing;
  const user = await findNewcomer(session, findUser);
  if (!user) return;
  const subdomain = landing.subdomain || (await getItem(LocalStoreKey.Subdomain).catch(() => null));
  await setUpSession(session, {
    user: {
      userId: user.id,
      subdomain,
      locationId: user.locationData?.id,
      departmentId: user.departmentData?.id,
      qiroEntitlement: readCoachEntitlement(user.qiroEntitlement),
    },
    identifyFeatureFlagUser,
    loginAction: LoginAction.SSO_LOGIN,
    isFirstLogin: () => getIsFirstLogin(usesIdToken()),
    updateRecord,
  });
};
