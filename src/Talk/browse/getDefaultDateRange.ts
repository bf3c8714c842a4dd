import { addDays } from 'date-fns/addDays';
import { addWeeks } from 'date-fns/addWeeks';
import { endOfDay } from 'date-fns/endOfDay';

/** Returns the period in which practitioners can be booked, from the day after tomorrow to nine weeks from today. */
export const getDefaultDateRange = (today: Date) => ({
  start: endOfDay(addDays(today, 1)).toISOString(),
  end: addWeeks(today, 9).toISOString(),
});
