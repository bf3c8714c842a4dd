import { logException } from '@/app/logging';
import { initialiseAmplitude, track } from '@/app/tracking/track';
import type { PushMessage } from '@/platform/contract';
import { productAnalytics } from '@/platform/productAnalytics';
import { pushMessages } from '@/platform/pushMessages';

const KNOWN = ['name', 'url', 'label'] as const;

type Known = (typeof KNOWN)[number];

/** Whoever writes a notification types these keys by hand. Of two that mean the same the later one counts. */
const sanitiseUserInputtedKeys = (data: Readonly<Record<string, string>> = {}) => {
  const sanitised: Partial<Record<Known, string>> = {};
  for (const [key, value] of Object.entries(data)) {
    const known = KNOWN.find((name) => name === key.toLowerCase().trim());
    if (known) sanitised[known] = value;
  }
  return sanitised;
};

interface NotificationEvent {
  eventName: 'Push Notification Received' | 'Push Notification Tapped';
  action: 'Receive' | 'Open';
  message: PushMessage;
}

/** Needs no screen, so that it can run while the app is in the background. */
const trackNotificationEvent = ({ eventName, action, message }: NotificationEvent): void => {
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
      // Without its query, which may hold a token.
      url: url?.replace(/[?#].*/s, ''),
      label,
      notificationId: data?.notificationId,
    },
  });
};

/** Waits until the event has left: a phone may start the app for this alone, and stops it right after. */
export const handleBackgroundMessage = async (message: PushMessage): Promise<void> => {
  trackNotificationEvent({ eventName: 'Push Notification Received', action: 'Receive', message });
  await initialiseAmplitude();
  await productAnalytics.flush();
};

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

let isListening = false;
let latest: PushMessage | null = null;

/**
 * Opens the links of tapped notifications until the process ends. To be called whenever the screens start: Android tells
 * there of the one that started them, or again of the latest.
 */
export const handleNotificationOpened = (handleLink: LinkHandler): void => {
  const handle = createTrackingAndNavigationHandler(handleLink);
  const open = (message: PushMessage) => {
    latest = message;
    handle(message);
  };
  const openFirst = async () => {
    const message = await pushMessages.initialMessage();
    if (message && !(latest && latest.messageId === message.messageId)) open(message);
  };
  openFirst().catch(logException);
  // There's no way to stop it.
  if (!isListening) pushMessages.onOpened(open);
  isListening = true;
};
