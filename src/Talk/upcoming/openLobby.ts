import { logException } from '@/app/logging';
import { openUrl } from '@/app/navigation/openUrl';
import { track } from '@/app/tracking';

import { refetchUpcoming } from '../hooks/useUpcomingBookingsAndRequests';

/** The lobby is a web page, also where its address looks like one of the app's own links. */
export const openLobby = async (link: string) => {
  await openUrl(link, true).catch(() => undefined);
  // On an iPhone it lies over the app, and the preparation may be done when it closes.
  await refetchUpcoming().catch(logException);
};

export const joinSession = (meetURL: string) => {
  track('talk-session-link-opened');
  void openLobby(meetURL);
};
