import { client } from '@/state';

import getIsFirstLoginCustomClaim from './getIsFirstLoginCustomClaim';
import { USER_LOGIN_DATES_QUERY } from './userLoginDatesQuery';

/** Whether this sign-in is the person's first. Nothing when the service doesn't know. */
export const getIsFirstLogin = async (usesIdToken: boolean): Promise<unknown> => {
  if (usesIdToken) return getIsFirstLoginCustomClaim();
  const { data } = await client.query({ query: USER_LOGIN_DATES_QUERY });
  const { activationDate, lastLogin } = data?.user ?? {};
  return activationDate ? lastLogin === activationDate : undefined;
};
