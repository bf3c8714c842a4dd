import { i18n } from '@/localisation';
import { isServerRefusal } from '@/state/errors';
import { waitAtMost } from '@/state/sending/rejectOnTimeout';

import { fetchSessionsRemaining } from '../../hooks/useGetSessionsRemaining';

/** How long to wait for the number of remaining sessions, which may explain why the service refused the booking. */
const REASON_TIMEOUT_MS = 3000;

/**
 * Returns the error message for a failed booking. The service gives no reason when it refuses a booking, so the app
 * checks whether the user has any sessions left.
 */
export const getBookingErrorMessage = async (error: unknown, userId: string) => {
  const allowance = isServerRefusal(error)
    ? await waitAtMost(REASON_TIMEOUT_MS, fetchSessionsRemaining(userId))
    : undefined;
  return i18n.t(`talk:booking_flow.${allowance?.hasUsedUpSessions ? 'no_sessions_left' : 'submission_error'}`);
};
