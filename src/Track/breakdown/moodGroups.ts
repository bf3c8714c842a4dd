import type { CheckIn, Feeling } from '../moods/checkIns';
import { type Mood, moods } from '../moods/moods';

export interface MoodGroup {
  mood: Mood;
  count: number;
  topFeelings: readonly string[];
}

/** At most three names. Of those that are equally frequent, the ones felt most recently. */
export const getTopFeelings = (feelings: readonly Pick<Feeling, 'name'>[]) => {
  const counts = new Map<string, number>();
  for (const { name } of feelings) counts.set(name, (counts.get(name) ?? 0) + 1);
  return [...counts]
    .sort(([, one], [, other]) => other - one)
    .slice(0, 3)
    .map(([name]) => name);
};

/** One for each mood that occurs, the happiest first. */
export const getGroupedCheckInsByMood = (checkIns: readonly Pick<CheckIn, 'mood' | 'feelings'>[]): MoodGroup[] =>
  [...moods].reverse().flatMap((mood) => {
    const members = checkIns.filter((checkIn) => checkIn.mood === mood);
    if (members.length === 0) return [];
    return { mood, count: members.length, topFeelings: getTopFeelings(members.flatMap(({ feelings }) => feelings)) };
  });

/** Of equally large ones the happier. */
export const getLargestMood = (groups: readonly MoodGroup[]) =>
  groups.reduce((largest, group) => (group.count > largest.count ? group : largest));
