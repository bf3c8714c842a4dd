import { handleNotificationOpened } from '@/app/notifications';
import { links } from '@/platform/links';

import { handleAppLink } from './handleAppLink';

let isListeningToNotifications = false;

/** Listens as long as the navigation is there. Tapped notifications can't be unsubscribed, so they are followed once. */
export const subscribeToLinks = () => {
  if (!isListeningToNotifications) {
    isListeningToNotifications = true;
    handleNotificationOpened(handleAppLink);
  }
  return links.onLink((link) => void handleAppLink(link));
};
