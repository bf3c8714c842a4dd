import { track } from '@/app/tracking/track';
import type { PushMessage } from '@/platform/contract';

import { sanitiseUserInputtedKeys } from './sanitiseUserInputtedKeys';

interface NotificationEvent {
  eventName: 'Push Notification Received' | 'Push Notification Tapped';
  action: 'Receive' | 'Open';
  message: PushMessage;
}

/** Needs no screen, so that it can run while the app is in the background. */
export const trackNotificationEvent = ({ eventName, action, message }: NotificationEvent): void => {
  const { messageId, notification, data } = message;
  const { name, url, label } = sanitiseUserInputtedKeys(data);
  track(eventName, {
    action,
    campaign: {
      medium: 'Push',
      source: 'Firebase Cloud Messaging',
      providerId: messageId,
      title: notification?.title,
      body: data?.sensitive === 'true' ? undefined : notification?.body,
      name,
      url,
      label,
      notificationId: data?.notificationId,
    },
  });
};
