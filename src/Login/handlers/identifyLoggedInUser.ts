import { identifyBrazeUser } from '@/app/braze';
import { HALDEN_CREST_PARTNER, identify } from '@/app/tracking';
import { AuthStatus } from '@/Services';
import { client } from '@/state';

import { constructTraitsFromAuthPayload, type SignInResult } from './constructTraitsFromAuthPayload';

/** Tells analytics and the messaging service who has signed in. */
export const identifyLoggedInUser = async (result: SignInResult, isHaldenCrestGroup: boolean): Promise<void> => {
  if (result.status !== AuthStatus.SUCCESS) return;
  const partner = isHaldenCrestGroup ? HALDEN_CREST_PARTNER : null;
  await identify(result.id, { ...constructTraitsFromAuthPayload(result), partner });
  await identifyBrazeUser(client, result.id);
};
