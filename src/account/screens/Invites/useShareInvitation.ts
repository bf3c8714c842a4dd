import { useRef } from 'react';

import { getItem, LocalStoreKey } from '@/app/localstorage';
import { logException } from '@/app/logging';
import { externalPages } from '@/app/navigation/externalPages';
import { track } from '@/app/tracking';
import { logEvent } from '@/app/tracking/serverside';
import { EXCLUDED_ACTIVITY_TYPES } from '@/Common/bars';
import { WEB_DOMAIN, WEB_SCHEME } from '@/env';

interface Invitation {
  message: string;
  /**
   * Returns the path of the invitation link on the organisation's website. Throws if there is no invitation to share.
   */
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
  await externalPages.openShareSheet({ message: `${message} ${link}` }, EXCLUDED_ACTIVITY_TYPES);
};

/**
 * Returns a function that shares an invitation link. The function opens only one share sheet at a time and never
 * rejects.
 */
export const useShareInvitation = (invitation: Invitation) => {
  const isSharing = useRef(false);

  return async () => {
    if (isSharing.current) return;
    isSharing.current = true;
    await share(invitation).catch(logException);
    isSharing.current = false;
  };
};
