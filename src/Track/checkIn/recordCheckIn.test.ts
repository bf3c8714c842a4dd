import { isSame } from './recordCheckIn';

const proud = { id: 'proud', name: 'Proud' };
const tired = { id: 'tired', name: 'Tired' };
const checkIn = { mood: 'OK', feelings: [proud, tired], note: '' } as const;

test.each([
  ['the same in another order', { feelings: [tired, proud] }, true],
  ['another mood', { mood: 'SAD' as const }, false],
  ['fewer feelings', { feelings: [tired] }, false],
  ['another note', { note: 'Slept badly.' }, false],
])('a recorded check-in with %s is found or not', (_difference, difference, isFound) => {
  expect(isSame({ ...checkIn, ...difference }, checkIn)).toBe(isFound);
});
