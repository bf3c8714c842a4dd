import { getItem, LocalStoreKey, setItem } from '@/app/localstorage';
import { logException } from '@/app/logging';
import { device } from '@/platform/device';

const SESSION_LENGTH_SECONDS = 300;

/** In whole Unix seconds. */
const getUTCTimestamp = (): number => Math.floor(Date.now() / 1000);

const renew = async () => {
  const id = await getItem(LocalStoreKey.UserInteractionSessionId);
  const end = Number(await getItem(LocalStoreKey.UserInteractionSessionExpiration));
  if (!id || end < getUTCTimestamp()) await setItem(LocalStoreKey.UserInteractionSessionId, device.uuid());
  await setItem(LocalStoreKey.UserInteractionSessionExpiration, String(getUTCTimestamp() + SESSION_LENGTH_SECONDS));
};

/** What follows within five minutes belongs to one session. Wait for it before the event, whose request names it. */
export const updateInteractionSession = (): Promise<void> => renew().catch(logException);
