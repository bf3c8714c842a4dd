import { initialiseAmplitude } from '@/app/tracking/initialiseAmplitude';
import type { PushMessage } from '@/platform/contract';
import { productAnalytics } from '@/platform/productAnalytics';

import { trackNotificationEvent } from './trackNotificationEvent';

/** Waits until the event has left: a phone may start the app for this alone, and stops it right after. */
export const handleBackgroundMessage = async (message: PushMessage): Promise<void> => {
  trackNotificationEvent({ eventName: 'Push Notification Received', action: 'Receive', message });
  await initialiseAmplitude();
  await productAnalytics.flush();
};
