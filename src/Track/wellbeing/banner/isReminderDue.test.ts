import { subDays } from 'date-fns/subDays';
import { subMinutes } from 'date-fns/subMinutes';

import { isReminderDue } from './isReminderDue';

const now = new Date();
const daysAgo = (days: number) => subDays(now, days).toISOString();

test.each([
  ['the last questionnaire was just long enough ago', daysAgo(14), null, true],
  ['it was a day less ago', daysAgo(13), null, false],
  ['the reminder was dismissed a whole interval ago', daysAgo(40), daysAgo(14), false],
  ['a minute less than a day more ago', daysAgo(40), subMinutes(now, 15 * 24 * 60 - 1).toISOString(), false],
  ['a day more ago', daysAgo(40), daysAgo(15), true],
])('when %s', (_when, lastScoreDate, lastDismissed, isDue) => {
  expect(isReminderDue({ lastScoreDate, lastDismissed, interval: 14 }, now)).toBe(isDue);
});
