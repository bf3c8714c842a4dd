import { differenceInCalendarWeeks } from 'date-fns/differenceInCalendarWeeks';
import { format } from 'date-fns/format';
import { isSameDay } from 'date-fns/isSameDay';
import { isSameYear } from 'date-fns/isSameYear';
import { subDays } from 'date-fns/subDays';

import { mapUserLocaleToShorthand } from '@/localisation';

/** Names a day by how long ago it was. */
export const formatDateLabel = (
  date: Date,
  locale: string,
  todayTitle: string,
  yesterdayTitle = 'Yesterday',
  lastWeekPrefix = 'Last',
  now = new Date(),
) => {
  const write = (pattern: string) => format(date, pattern, { locale: mapUserLocaleToShorthand(locale) });

  // A phone's clock may be behind the service's.
  if (isSameDay(date, now) || date > now) return todayTitle;
  if (isSameDay(date, subDays(now, 1))) return yesterdayTitle;
  const weeksAgo = differenceInCalendarWeeks(now, date, { weekStartsOn: 1 });
  if (weeksAgo === 0) return write('EEEE');
  if (weeksAgo === 1) return `${lastWeekPrefix} ${write('EEEE')}`;
  return write(isSameYear(date, now) ? 'EEE, MMM do' : 'EEE, MMM do, yyyy');
};
