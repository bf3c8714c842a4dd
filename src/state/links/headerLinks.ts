import { SetContextLink } from '@apollo/client/link/context';

import { getItem, LocalStoreKey } from '@/app/localstorage';
import { device } from '@/platform/device';

/** Sends no header if there is no ID, because `null` would be sent as the text "null". */
export const interactionSession = new SetContextLink(async ({ headers }) => {
  const id = await getItem(LocalStoreKey.UserInteractionSessionId);
  return { headers: { ...headers, ...(id && { 'x-interaction-session': id }) } };
});

export const clientOS = new SetContextLink(({ headers }) => ({ headers: { ...headers, 'x-client-os': device.os } }));
