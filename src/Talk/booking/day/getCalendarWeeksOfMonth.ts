import { eachDayOfInterval } from 'date-fns/eachDayOfInterval';
import { endOfMonth } from 'date-fns/endOfMonth';
import { endOfWeek } from 'date-fns/endOfWeek';
import { startOfMonth } from 'date-fns/startOfMonth';
import { startOfWeek } from 'date-fns/startOfWeek';

import { mapUserLocaleToShorthand } from '@/localisation';

const DAYS_IN_WEEK = 7;

/** Returns the weeks of a month calendar. The first and last week may include days of the neighbouring months. */
export const getCalendarWeeksOfMonth = (month: Date): Date[][] => {
  const weekStartsOn = mapUserLocaleToShorthand().code === 'en-US' ? 0 : 1;
  const days = eachDayOfInterval({
    start: startOfWeek(startOfMonth(month), { weekStartsOn }),
    end: endOfWeek(endOfMonth(month), { weekStartsOn }),
  });
  return Array.from({ length: days.length / DAYS_IN_WEEK }, (_, week) =>
    days.slice(week * DAYS_IN_WEEK, (week + 1) * DAYS_IN_WEEK),
  );
};
