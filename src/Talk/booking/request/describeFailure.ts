import { i18n } from '@/localisation';
import { isRefused } from '@/state/errors';
import { waitAtMost } from '@/state/sending/answerInTime';

import { fetchSessionsRemaining } from '../../hooks/useGetSessionsRemaining';

/** How long whoever was refused waits to learn why. In milliseconds. */
const PATIENCE = 3000;

/** What to say of a booking that failed. The service gives no reason for a refusal, but the number of sessions tells. */
export const describeFailure = async (error: unknown, userId: string) => {
  const allowance = isRefused(error) ? await waitAtMost(PATIENCE, fetchSessionsRemaining(userId)) : undefined;
  return i18n.t(`talk:booking_flow.${allowance?.hasUsedUpSessions ? 'no_sessions_left' : 'submission_error'}`);
};
