import type { CheckIn } from '../moods/checkIns';
import { getAverageMoodId } from '../moods/moods';

/** As many as fit on the screen. */
export const SHOWN_MONTHS = 7;

export interface MonthlyAverageMood {
  /** 0 is January. */
  month: number;
  year: number;
  /** The number of a mood, or 0 without a check-in. */
  averageMood: number;
}

/** Neighbours differ by one, whatever day it is. */
const countMonths = (date: Date) => 12 * date.getFullYear() + date.getMonth();

/** From the month of the first check-in to this one, and never less than the screen shows. */
export const getAverageMoodsByMonth = (
  checkIns: readonly Pick<CheckIn, 'createdAt' | 'moodId'>[],
  now = new Date(),
): MonthlyAverageMood[] => {
  const moodIds = new Map<number, number[]>();
  for (const { createdAt, moodId } of checkIns) {
    const month = countMonths(new Date(createdAt));
    moodIds.set(month, [...(moodIds.get(month) ?? []), moodId]);
  }
  const last = countMonths(now);
  const first = Math.min(last - SHOWN_MONTHS + 1, ...moodIds.keys());

  return Array.from({ length: last - first + 1 }, (_, index) => {
    const month = first + index;
    const known = moodIds.get(month);
    return { month: month % 12, year: Math.floor(month / 12), averageMood: known ? getAverageMoodId(known) : 0 };
  });
};
