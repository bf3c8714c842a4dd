import { differenceInDays } from 'date-fns/differenceInDays';

import { hasCompletedIndexRecently } from '../rules';

interface Reminder {
  lastScoreDate: string;
  /** Null when it never was. */
  lastDismissed: string | null;
  /** In days. */
  interval: number;
}

/** A dismissed reminder stays away for more than the interval, counted from its minute on. */
export const isReminderDue = ({ lastScoreDate, lastDismissed, interval }: Reminder, now = new Date()) =>
  !hasCompletedIndexRecently(lastScoreDate, interval, now) &&
  (lastDismissed === null || differenceInDays(now, lastDismissed) > interval);
