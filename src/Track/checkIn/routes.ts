import type { Feeling } from '../moods/checkIns';
import type { Mood } from '../moods/moods';

/** The steps of a check-in, with what each takes. */
export type MoodTrackerParamList = {
  CheckInIndex: undefined;
  CheckinFeelings: { mood: Mood };
  CheckinNote: { mood: Mood; feelings: readonly Feeling[] };
};
