import { openUrl } from '@/app/navigation/openUrl';
import { track } from '@/app/tracking';

/** The lobby is a web page, also where its address looks like one of the app's own links. */
export const openLobby = (link: string) => {
  openUrl(link, true).catch(() => undefined);
};

export const joinSession = (meetURL: string) => {
  track('talk-session-link-opened');
  openLobby(meetURL);
};
