import type { Mood } from '../moods/moods';
import { getGroupedCheckInsByMood, getLargestMood, getTopFeelings } from './moodGroups';

const group = (...moods: Mood[]) => getGroupedCheckInsByMood(moods.map((mood) => ({ mood, feelings: [] })));

test.each<[Mood[], string[], Mood]>([
  [['OK', 'OK', 'HAPPY'], ['HAPPY 1', 'OK 2'], 'OK'],
  [['SAD', 'SAD', 'OK', 'OK'], ['OK 2', 'SAD 2'], 'OK'],
])('%j: the happiest group comes first, and of equal ones it counts as the largest', (moods, expected, largest) => {
  const groups = group(...moods);
  expect(groups.map(({ mood, count }) => `${mood} ${count}`)).toEqual(expected);
  expect(getLargestMood(groups).mood).toBe(largest);
});

test('of equally frequent feelings the latest come first', () => {
  const feelings = ['Tired', 'Calm', 'Calm', 'Tired', 'Busy', 'Anxious'].map((name) => ({ name }));
  expect(getTopFeelings(feelings)).toEqual(['Tired', 'Calm', 'Busy']);
});
