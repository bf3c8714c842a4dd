import { endOfMonth } from 'date-fns/endOfMonth';
import { startOfMonth } from 'date-fns/startOfMonth';
import { subDays } from 'date-fns/subDays';
import { subMonths } from 'date-fns/subMonths';

/** Extra days before the first month of the chart, so that scores on the first days don't touch the edge. */
export const PADDING_DAYS = 3;

/** Returns the period of a trend chart: the current month and the two previous months. */
export const getTrendPeriod = (now: Date) => ({
  startDate: subDays(subMonths(startOfMonth(now), 2), PADDING_DAYS),
  endDate: endOfMonth(now),
});
