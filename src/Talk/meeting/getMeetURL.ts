import { QUORVEL_MEET_URL, TEVOLI_MEET_URL } from '@/env';

import { readText, type TalkEvent } from '../gateway/records';

type LobbySession = TalkEvent['session'] | undefined;

/** No lobby lets anybody in who doesn't name both parts. */
const getLobbyURL = (lobby: string, session: LobbySession) =>
  session?.externalRef && session.password ? `${lobby}/${session.externalRef}/${session.password}` : undefined;

/** The service's own lobby, where a session is prepared, too. */
export const getTevoliLobbyURL = (session: LobbySession) => getLobbyURL(`${TEVOLI_MEET_URL}lobby/m`, session);

/** Where a session takes place. */
export const getMeetURL = ({
  sessionType,
  zoomMeetingDetails,
  session,
}: Pick<TalkEvent, 'sessionType' | 'zoomMeetingDetails' | 'session'>) => {
  if (sessionType === 'zoom') return readText(zoomMeetingDetails, 'url');
  return sessionType === 'tevoli_meet'
    ? getTevoliLobbyURL(session)
    : getLobbyURL(`${QUORVEL_MEET_URL}tevoli/s/lobby`, session);
};
