import { differenceInCalendarWeeks } from 'date-fns/differenceInCalendarWeeks';
import { format } from 'date-fns/format';
import { isFuture } from 'date-fns/isFuture';
import { isThisYear } from 'date-fns/isThisYear';
import { isToday } from 'date-fns/isToday';
import { isYesterday } from 'date-fns/isYesterday';

import { mapUserLocaleToShorthand } from '@/localisation';

/** Names a day by how long ago it was. */
export const formatDateLabel = (
  date: Date,
  locale: string,
  todayTitle: string,
  yesterdayTitle = 'Yesterday',
  lastWeekPrefix = 'Last',
) => {
  const write = (pattern: string) => format(date, pattern, { locale: mapUserLocaleToShorthand(locale) });

  // A phone's clock may be behind the service's.
  if (isToday(date) || isFuture(date)) return todayTitle;
  if (isYesterday(date)) return yesterdayTitle;
  const weeksAgo = differenceInCalendarWeeks(new Date(), date, { weekStartsOn: 1 });
  if (weeksAgo === 0) return write('EEEE');
  if (weeksAgo === 1) return `${lastWeekPrefix} ${write('EEEE')}`;
  return write(isThisYear(date) ? 'EEE, MMM do' : 'EEE, MMM do, yyyy');
};
