import type { Mood } from '../moods/moods';
import { getGroupedCheckInsByMood, getLargestMood, getTopFeelings } from './moodGroups';

const group = (...moods: Mood[]) => getGroupedCheckInsByMood(moods.map((mood) => ({ mood, feelings: [] })));

test.each<[Mood[], string[], Mood]>([
  [['OK', 'OK', 'HAPPY'], ['HAPPY 1', 'OK 2'], 'OK'],
  [['SAD', 'SAD', 'OK', 'OK'], ['OK 2', 'SAD 2'], 'OK'],
])('groups check-ins by mood, from the happiest to the saddest: %j', (moods, expected, largest) => {
  const groups = group(...moods);
  expect(groups.map(({ mood, count }) => `${mood} ${count}`)).toEqual(expected);
  expect(getLargestMood(groups).mood).toBe(largest);
});

test('lists the three most frequent feelings, and prefers recent ones among equally frequent feelings', () => {
  const feelings = ['Tired', 'Calm', 'Calm', 'Tired', 'Busy', 'Anxious'].map((name) => ({ name }));
  expect(getTopFeelings(feelings)).toEqual(['Tired', 'Calm', 'Busy']);
});
