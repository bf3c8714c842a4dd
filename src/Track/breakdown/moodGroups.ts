import type { CheckIn, Feeling } from '../moods/checkIns';
import { type Mood, moods } from '../moods/moods';

export interface MoodGroup {
  mood: Mood;
  count: number;
  topFeelings: readonly string[];
}

/** Returns the three most frequent feelings. If two feelings are equally frequent, the more recent one comes first. */
export const getTopFeelings = (feelings: readonly Pick<Feeling, 'name'>[]) => {
  const counts = new Map<string, number>();
  for (const { name } of feelings) counts.set(name, (counts.get(name) ?? 0) + 1);
  return [...counts]
    .sort(([, one], [, other]) => other - one)
    .slice(0, 3)
    .map(([name]) => name);
};

/** Returns the groups from the happiest to the saddest mood. */
export const getGroupedCheckInsByMood = (checkIns: readonly Pick<CheckIn, 'mood' | 'feelings'>[]): MoodGroup[] =>
  [...moods].reverse().flatMap((mood) => {
    const members = checkIns.filter((checkIn) => checkIn.mood === mood);
    if (members.length === 0) return [];
    return { mood, count: members.length, topFeelings: getTopFeelings(members.flatMap(({ feelings }) => feelings)) };
  });

/** Returns the largest group. If several groups are equally large, returns the one with the happiest mood. */
export const getLargestMood = (groupsFromHappiest: readonly MoodGroup[]) =>
  groupsFromHappiest.reduce((largest, group) => (group.count > largest.count ? group : largest));
