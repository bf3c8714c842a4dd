import type { SeriesDayEntry } from '../data/dayRules';

/**
 * Returns the index of the requested day. Without a requested day, returns the first incomplete day, or the last day if
 * all days are complete.
 */
export const initialSlide = (seriesDays: readonly SeriesDayEntry[], day?: number) => {
  const last = Math.max(seriesDays.length - 1, 0);
  if (day) return Math.min(Math.max(day - 1, 0), last);
  const next = seriesDays.findIndex(({ complete }) => !complete);
  return next < 0 ? last : next;
};
