import { addHours } from 'date-fns/addHours';
import { differenceInHours } from 'date-fns/differenceInHours';
import { differenceInMinutes } from 'date-fns/differenceInMinutes';
import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { parseISO } from 'date-fns/parseISO';
import { parseJSON } from 'date-fns/parseJSON';

import { getUserLocale, mapUserLocaleToShorthand, type useTranslation } from '@/localisation';

export type TranslateTalkText = ReturnType<typeof useTranslation<'talk'>>['t'];

type Timestamp = string | null | undefined;

/**
 * Returns the local date and time, such as "Monday, 5 Feb, 2:30pm" in English. Other languages use their usual long
 * format. Returns `undefined` for an invalid date.
 */
export const getLocalDateFormat = (timestamp: Timestamp) => {
  const date = parseISO(timestamp ?? '');
  if (!isValid(date)) return undefined;
  const pattern = getUserLocale().startsWith('en') ? 'iiii, d MMM, h:mmaaaa' : 'PPPPp';
  return format(date, pattern, { locale: mapUserLocaleToShorthand() }).replace('a.m.', 'am').replace('p.m.', 'pm');
};

export const getDuration = (t: TranslateTalkText, start: Timestamp, end: Timestamp) => {
  const dates = [parseISO(end ?? ''), parseISO(start ?? '')] as const;
  if (!dates.every(isValid)) return undefined;
  const mins = differenceInMinutes(...dates);
  if (mins <= 60) return t('upcoming_events.duration_mins', { mins });
  const hours = differenceInHours(...dates);
  return t('upcoming_events.duration_hrs', { hours, mins: mins - 60 * hours, count: hours });
};

/** Returns the start and end as UTC timestamps for the device's calendar. Throws if a date is invalid. */
export const prepareEventTimestamps = (start: string, end: string) => ({
  startDate: parseJSON(start).toISOString(),
  endDate: parseJSON(end).toISOString(),
});

export const isWithinNext24Hours = (now: Date, start: Timestamp) => {
  const date = parseISO(start ?? '');
  return date > now && date < addHours(now, 24);
};
