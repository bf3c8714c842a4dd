import { changeLanguage, translationsReady } from '@/localisation';

import { groupFreeTimeSlotsByDay } from './groupFreeTimeSlotsByDay';
import { getCalendarWeeksOfMonth } from './getCalendarWeeksOfMonth';
import { formatTime } from './TimeSelector';

const HOUR = 60 * 60 * 1000;

beforeAll(() => translationsReady);

test('groups a practitioner’s free time slots by the local day on which they start', () => {
  const start = new Date(2024, 4, 10, 0, 30).getTime();
  const formatInUtcMinus12 = (time: number) => new Date(time - 12 * HOUR).toISOString().replace('Z', '-12:00');
  // The time slot starts on 10 May in local time, but on 9 May in the time zone UTC-12.
  const slot = { start: formatInUtcMinus12(start), end: formatInUtcMinus12(start + HOUR) };
  const times = [null, { start: 'soon', end: 'later' }, slot, { start: slot.start, end: null }];

  const freeTimes = groupFreeTimeSlotsByDay({ availability: { hasAvailability: true, times } });
  expect([...freeTimes]).toEqual([[new Date(2024, 4, 10).getTime(), [slot]]]);
});

test.each([
  ['en-GB', 1, '2:30 pm'],
  ['en-US', 0, '2:30 pm'],
  ['de-DE', 1, '14:30'],
])(
  'uses the first weekday and the time format of the language %s in the booking calendar',
  async (language, firstDay, time) => {
    await changeLanguage(language);
    // In a calendar with weeks that start on Monday, September 2024 has six rows.
    const weeks = getCalendarWeeksOfMonth(new Date(2024, 8, 30));
    expect(weeks.every((week) => week.length === 7 && week[0]?.getDay() === firstDay)).toBe(true);
    expect(weeks.flat()).toContainEqual(new Date(2024, 8, 1));
    expect(weeks.flat()).toContainEqual(new Date(2024, 8, 30));
    expect(formatTime(new Date(2024, 4, 10, 14, 30).toISOString())).toBe(time);
  },
);
