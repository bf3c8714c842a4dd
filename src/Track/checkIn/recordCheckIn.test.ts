import { hasSameCheckInContent } from './recordCheckIn';

const proud = { id: 'proud', name: 'Proud' };
const tired = { id: 'tired', name: 'Tired' };
const checkIn = { mood: 'OK', feelings: [proud, tired], note: '' } as const;

test.each([
  ['the same feelings in another order', { feelings: [tired, proud] }, true],
  ['another mood', { mood: 'SAD' as const }, false],
  ['fewer feelings', { feelings: [tired] }, false],
  ['another note', { note: 'Slept badly.' }, false],
])('recognises a repeated check-in by its content: %s', (_difference, difference, isFound) => {
  expect(hasSameCheckInContent({ ...checkIn, ...difference }, checkIn)).toBe(isFound);
});
