import { logException } from '@/app/logging';
import type { PushMessage } from '@/platform/contract';
import { pushMessages } from '@/platform/pushMessages';

import { sanitiseUserInputtedKeys } from './sanitiseUserInputtedKeys';
import { trackNotificationEvent } from './trackNotificationEvent';

type LinkHandler = (link: string) => Promise<unknown>;

export const createTrackingAndNavigationHandler =
  (handleLink: LinkHandler) =>
  (message: PushMessage | null): void => {
    if (!message) return;
    trackNotificationEvent({ eventName: 'Push Notification Tapped', action: 'Open', message });
    const { url } = sanitiseUserInputtedKeys(message.data);
    if (!url) return;
    handleLink(url).catch((error: unknown) =>
      logException(error, { tags: { errorMessage: 'Failed to handle notification link' } }),
    );
  };

/** Opens the links of tapped notifications, the one that started the app included, until the process ends. */
export const handleNotificationOpened = (handleLink: LinkHandler): void => {
  const handle = createTrackingAndNavigationHandler(handleLink);
  pushMessages.initialMessage().then(handle).catch(logException);
  pushMessages.onOpened(handle);
};
