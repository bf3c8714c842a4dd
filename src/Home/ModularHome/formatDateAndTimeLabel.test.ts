import { formatDateAndTimeLabel } from './formatDateAndTimeLabel';

beforeAll(() => jest.useFakeTimers({ now: new Date(2026, 2, 12, 15) }));
afterAll(() => jest.useRealTimers());

test.each([
  [new Date(2026, 2, 12, 9, 5), 'at', 'Today at 09:05am'],
  [new Date(2026, 2, 12, 0, 0), '', 'Today 12:00am'],
  [new Date(2026, 2, 12, 12, 0), 'at', 'Today at 12:00pm'],
  [new Date(2026, 2, 11, 23, 30), 'at', 'Yesterday at 11:30pm'],
  [new Date(2026, 2, 2, 10), 'at', 'Last Monday at 10:00am'],
])('formats the date and time %s with the preposition “%s” as “%s”', (date, preposition, label) => {
  expect(formatDateAndTimeLabel(date, 'en-GB', 'Today', 'Yesterday', 'Last', preposition)).toBe(label);
});

test('removes a narrow no-break space before “am”', () => {
  jest.spyOn(Date.prototype, 'toLocaleTimeString').mockReturnValueOnce('09:05\u202Fam');
  expect(formatDateAndTimeLabel(new Date(2026, 2, 12, 9, 5), 'en-GB', 'Today', '', '', 'at')).toBe('Today at 09:05am');
});
