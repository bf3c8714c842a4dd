import type { TalkSession, TalkSessionRequest } from '../gateway/records';
import type { UpcomingSessionOrRequest } from '../meeting/getEventData';

interface Lists {
  bookings: readonly TalkSession[] | undefined;
  requests: readonly TalkSessionRequest[] | undefined;
}

/**
 * Returns the first booked session, or the first booking request if no session is booked. Returns `null` if both lists
 * are empty, and `undefined` until they are loaded.
 */
export const findNextSessionOrRequest = ({
  bookings,
  requests,
}: Lists): UpcomingSessionOrRequest | null | undefined => {
  const booking = bookings?.[0];
  if (booking) return { eventType: 'EVENT', event: booking };
  if (!bookings || !requests) return undefined;
  return requests[0] ? { eventType: 'EVENT_REQUEST', event: requests[0] } : null;
};
