import { logException } from '@/app/logging';
import { openUrl } from '@/app/navigation/openUrl';
import { track } from '@/app/tracking';

import { refetchUpcomingBookingsAndRequests } from '../hooks/useUpcomingBookingsAndRequests';

/** Opens the web page from which the user joins a session, even if the URL looks like a deep link of the app. */
export const openSessionLobby = async (link: string) => {
  await openUrl(link, true).catch(() => undefined);
  // On iOS, `openUrl` resolves when the user closes the browser. The web page may have asked the user to complete a
  // questionnaire. The session's card shows whether it is complete, so the card must be updated.
  await refetchUpcomingBookingsAndRequests().catch(logException);
};

export const joinVideoSession = (meetURL: string) => {
  track('talk-session-link-opened');
  void openSessionLobby(meetURL);
};
