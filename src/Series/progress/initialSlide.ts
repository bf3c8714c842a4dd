import type { SeriesDayEntry } from '../data/dayRules';

/** Counted from 0: the day that was asked for, or the next to do, or the last. */
export const initialSlide = (seriesDays: readonly SeriesDayEntry[], day?: number) => {
  const last = Math.max(seriesDays.length - 1, 0);
  if (day) return Math.min(Math.max(day - 1, 0), last);
  const next = seriesDays.findIndex(({ complete }) => !complete);
  return next < 0 ? last : next;
};
