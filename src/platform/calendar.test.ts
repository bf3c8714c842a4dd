import { formatCalendarFile } from './calendar';
import type { CalendarEntry } from './contract';

const session: CalendarEntry = {
  title: 'Talk session with Ana, who is new; bring tea',
  startDate: '2026-05-10T09:00:00.000Z',
  endDate: '2026-05-10T09:50:00.000Z',
  url: 'https://meet.tevoli.example/lobby/m/one/two',
};

test('writes a calendar entry in iCalendar format', () => {
  const lines = formatCalendarFile(session, new Date('2026-05-01T12:00:00Z')).split('\r\n');
  expect(lines).toEqual(
    expect.arrayContaining([
      'DTSTAMP:20260501T120000Z',
      'DTSTART:20260510T090000Z',
      'DTEND:20260510T095000Z',
      'SUMMARY:Talk session with Ana\\, who is new\\; bring tea',
      `URL:${session.url}`,
    ]),
  );
});
