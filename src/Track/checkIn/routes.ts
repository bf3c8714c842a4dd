import type { Feeling } from '../moods/checkIns';
import type { Mood } from '../moods/moods';

export type MoodTrackerParamList = {
  CheckInIndex: undefined;
  CheckinFeelings: { mood: Mood };
  CheckinNote: { mood: Mood; feelings: readonly Feeling[] };
};
