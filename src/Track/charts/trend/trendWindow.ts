import { endOfMonth } from 'date-fns/endOfMonth';
import { startOfMonth } from 'date-fns/startOfMonth';
import { subDays } from 'date-fns/subDays';
import { subMonths } from 'date-fns/subMonths';

/** Before the first of the three months, so that its first days don't lie on the edge. */
export const PADDING_DAYS = 3;

/** What a trend shows: this month and the two before it. */
export const getTrendWindow = (now: Date) => ({
  startDate: subDays(subMonths(startOfMonth(now), 2), PADDING_DAYS),
  endDate: endOfMonth(now),
});
