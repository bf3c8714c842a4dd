import { QUORVEL_MEET_URL, TEVOLI_MEET_URL } from '@/env';
import { changeLanguage, i18n, translationsReady } from '@/localisation';

import { getMeetURL } from './getMeetURL';
import { getDuration, getLocalDateFormat, isWithinNext24Hours, prepareEventTimestamps } from './sessionTimes';

const session = { id: 'lobby', externalRef: 'room', password: 'key' };

test.each([
  {
    sessionType: 'zoom',
    zoomMeetingDetails: { url: 'https://calls.example/1' },
    session,
    url: 'https://calls.example/1',
  },
  { sessionType: 'zoom', zoomMeetingDetails: null, session, url: undefined },
  { sessionType: 'tevoli_meet', zoomMeetingDetails: null, session, url: `${TEVOLI_MEET_URL}lobby/m/room/key` },
  { sessionType: null, zoomMeetingDetails: null, session, url: `${QUORVEL_MEET_URL}tevoli/s/lobby/room/key` },
  { sessionType: null, zoomMeetingDetails: null, session: { ...session, password: null }, url: undefined },
])('returns the video call link for the session type $sessionType: $url', ({ url, ...event }) => {
  expect(getMeetURL(event)).toBe(url);
});

test('formats session durations of up to an hour in minutes', async () => {
  await translationsReady;
  const start = '2024-02-05T14:30:00Z';
  const describe = (end: string) => getDuration(i18n.getFixedT('en-GB', 'talk'), start, end);
  expect(['2024-02-05T15:30:00Z', '2024-02-05T15:31:00Z', '2024-02-05T16:35:00Z', 'soon'].map(describe)).toEqual([
    '60 mins',
    '1 hr 1 mins',
    '2 hrs 5 mins',
    undefined,
  ]);
});

test('shows session times in local time, but exports them to the calendar in UTC', () => {
  expect(getLocalDateFormat('2024-02-05T14:30:00')).toBe('Monday, 5 Feb, 2:30pm');
  expect(getLocalDateFormat(null)).toBeUndefined();
  expect(prepareEventTimestamps('2024-02-05 14:30:00', '2024-02-05T15:20:00+01:00')).toEqual({
    startDate: '2024-02-05T14:30:00.000Z',
    endDate: '2024-02-05T14:20:00.000Z',
  });
});

test('formats the date of a session in the app’s language', async () => {
  await changeLanguage('de-DE');
  expect(getLocalDateFormat('2024-02-05T14:30:00')).toBe('Montag, 5. Februar 2024 um 14:30');
  await changeLanguage('en-GB');
});

test('recognises sessions that start within the next 24 hours', () => {
  const now = new Date('2024-02-05T14:30:00Z');
  const starts = ['2024-02-05T14:30:00Z', '2024-02-06T13:30:00Z', '2024-02-06T14:30:00Z', undefined];
  expect(starts.map((start) => isWithinNext24Hours(now, start))).toEqual([false, true, false, false]);
});
