import { isValid } from 'date-fns/isValid';
import { parseISO } from 'date-fns/parseISO';
import { startOfDay } from 'date-fns/startOfDay';

import type { Practitioner, TimeSlot } from '../../gateway/records';

/** By the beginning of the day, as the phone's clock has it, in milliseconds. */
export type FreeTimes = ReadonlyMap<number, readonly TimeSlot[]>;

/** A time belongs to the day on which it starts here, whatever date its text carries. One that can't be read to none. */
export const groupByDay = ({ availability }: Pick<Practitioner, 'availability'>): FreeTimes => {
  const days = new Map<number, TimeSlot[]>();
  for (const { start, end } of availability?.times?.flatMap((time) => time ?? []) ?? []) {
    const beginning = parseISO(start ?? '');
    if (!start || !end || !isValid(beginning)) continue;
    const day = startOfDay(beginning).getTime();
    const times = days.get(day);
    if (times) times.push({ start, end });
    else days.set(day, [{ start, end }]);
  }
  return days;
};
