import { getPhotoUrl, type TalkSession, type TalkSessionRequest } from '../gateway/records';
import { getMeetURL } from './getMeetURL';
import { getDuration, getLocalDateFormat, type TranslateTalkText } from './sessionTimes';

/** A booked session, or a booking request to which the practitioner hasn't replied yet. */
export type UpcomingSessionOrRequest =
  | { eventType: 'EVENT'; event: TalkSession }
  | { eventType: 'EVENT_REQUEST'; event: TalkSessionRequest };

/**
 * Content of the card for a session or booking request. For a request, only the practitioner's name and photo are
 * known.
 */
export interface EventData {
  firstName: string;
  lastName: string;
  photo: string | undefined;
  eventTime?: string;
  eventStartTimestamp?: string;
  eventEndTimestamp?: string;
  duration?: string;
  meetURL?: string;
}

const getPractitioner = (person: TalkSession['userProfile'] | TalkSessionRequest['preferredPractitioner']) => ({
  firstName: person?.firstName ?? '',
  lastName: person?.lastName ?? '',
  photo: getPhotoUrl(person?.photoUrls),
});

export const getEventData = (t: TranslateTalkText, { eventType, event }: UpcomingSessionOrRequest): EventData => {
  if (eventType === 'EVENT_REQUEST') return getPractitioner(event.preferredPractitioner);
  const { beginsAt, endsAt, userProfile } = event;
  return {
    ...getPractitioner(userProfile),
    eventTime: getLocalDateFormat(beginsAt),
    eventStartTimestamp: beginsAt ?? undefined,
    eventEndTimestamp: endsAt ?? undefined,
    duration: getDuration(t, beginsAt, endsAt),
    meetURL: getMeetURL(event),
  };
};
