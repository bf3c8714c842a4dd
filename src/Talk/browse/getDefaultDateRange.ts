import { addDays } from 'date-fns/addDays';
import { addWeeks } from 'date-fns/addWeeks';
import { endOfDay } from 'date-fns/endOfDay';

/** From the day after tomorrow on, as the gateway takes it. */
export const getDefaultDateRange = (today: Date) => ({
  start: endOfDay(addDays(today, 1)).toISOString(),
  end: addWeeks(today, 9).toISOString(),
});
