import { subDays } from 'date-fns/subDays';
import { subMinutes } from 'date-fns/subMinutes';

import { isQuestionnaireReminderDue } from './isQuestionnaireReminderDue';

const now = new Date();
const daysAgo = (days: number) => subDays(now, days).toISOString();

test.each([
  ['14 days after the last questionnaire', daysAgo(14), null, true],
  ['13 days after the last questionnaire', daysAgo(13), null, false],
  ['14 days after the last reminder was dismissed', daysAgo(40), daysAgo(14), false],
  [
    'almost 15 days after the last reminder was dismissed',
    daysAgo(40),
    subMinutes(now, 15 * 24 * 60 - 1).toISOString(),
    false,
  ],
  ['15 days after the last reminder was dismissed', daysAgo(40), daysAgo(15), true],
])(
  'a reminder is due 14 days after the last questionnaire, or 15 days after a dismissed reminder: %s',
  (_when, lastScoreDate, lastDismissed, isDue) => {
    expect(isQuestionnaireReminderDue({ lastScoreDate, lastDismissed, retakeIntervalDays: 14 }, now)).toBe(isDue);
  },
);
