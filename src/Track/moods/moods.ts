import type { AppTheme } from '@/design/theme';

/** In the service's words, from the saddest on. A mood's number is its place here, counted from 1. */
export const moods = ['VERY_SAD', 'SAD', 'SLIGHTLY_SAD', 'OK', 'SLIGHTLY_HAPPY', 'HAPPY', 'VERY_HAPPY'] as const;

export type Mood = (typeof moods)[number];

/** The colours have words of their own: their "sad" is the service's "SLIGHTLY_SAD". */
const colorNames = {
  VERY_SAD: 'saddest',
  SAD: 'sadder',
  SLIGHTLY_SAD: 'sad',
  OK: 'neutral',
  SLIGHTLY_HAPPY: 'happy',
  HAPPY: 'happier',
  VERY_HAPPY: 'happiest',
} as const satisfies Record<Mood, keyof AppTheme['colors']['mood']>;

export const getMoodColor = ({ colors }: AppTheme, mood: Mood) => colors.mood[colorNames[mood]];

const labelKeys = {
  VERY_SAD: 'moods.very_sad',
  SAD: 'moods.sad',
  SLIGHTLY_SAD: 'moods.slightly_sad',
  OK: 'moods.ok',
  SLIGHTLY_HAPPY: 'moods.slightly_happy',
  HAPPY: 'moods.happy',
  VERY_HAPPY: 'moods.very_happy',
} as const satisfies Record<Mood, string>;

/** Of a text in `check_in`. */
export const getMoodLabelKey = (mood: Mood) => labelKeys[mood];

/** Of the numbers of several moods, at least one. Halves count as the happier mood. */
export const getAverageMoodId = (moodIds: readonly number[]) =>
  Math.round(moodIds.reduce((sum, moodId) => sum + moodId, 0) / moodIds.length);
