import { useRef } from 'react';

import { getItem, LocalStoreKey } from '@/app/localstorage';
import { logException } from '@/app/logging';
import { outside } from '@/app/navigation/outside';
import { track } from '@/app/tracking';
import { logEvent } from '@/app/tracking/serverside';
import { EXCLUDED_ACTIVITY_TYPES } from '@/Common/bars';
import { WEB_DOMAIN, WEB_SCHEME } from '@/env';

interface Invitation {
  message: string;
  /** Leads to a page of the organisation. Throws when there's nothing to invite with. */
  getPath: () => string;
  clientEvent: string;
  serverEvent: string;
}

const share = async ({ message, getPath, clientEvent, serverEvent }: Invitation) => {
  const subdomain = await getItem(LocalStoreKey.Subdomain);
  if (!subdomain) throw new Error('Missing subdomain in localstorage');
  const link = `${WEB_SCHEME}://${subdomain}.${WEB_DOMAIN}${getPath()}`;
  track(clientEvent);
  logEvent({ eventName: serverEvent }).catch(logException);
  await outside.openShareSheet({ message: `${message} ${link}` }, EXCLUDED_ACTIVITY_TYPES);
};

/** Offers others a link to sign up at the person's own organisation. One sheet at a time. Never fails. */
export const useShareInvitation = (invitation: Invitation) => {
  const isSharing = useRef(false);

  return async () => {
    if (isSharing.current) return;
    isSharing.current = true;
    await share(invitation).catch(logException);
    isSharing.current = false;
  };
};
