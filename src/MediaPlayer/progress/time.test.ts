import { calculateScrubProgress, formatTime, remainingTime } from './time';

test.each([
  [0, '0:00'],
  [59.9, '0:59'],
  [65, '1:05'],
  [3599, '59:59'],
  [3661.7, '1:01:01'],
  [36000, '10:00:00'],
])('formats a playback time of %d seconds as %s', (seconds, text) => expect(formatTime(seconds)).toBe(text));

test.each([
  [125, 0, '2:05'],
  [125.3, 0, '-2:05'],
  [125, 60.2, '-1:04'],
  [125, 124.5, '2:05'],
  [125, 127, '2:05'],
  [3725, 10, '-1:01:55'],
])('formats the remaining time of a %d-second track at second %d as %s', (duration, position, text) =>
  expect(remainingTime(duration, position)).toBe(text),
);

test('a touch beside the media progress bar counts as a touch at its nearest end', () => {
  expect([-20, 10, 60, 110, 500].map((point) => calculateScrubProgress(point, 100, 10))).toEqual([0, 0, 0.5, 1, 1]);
});
