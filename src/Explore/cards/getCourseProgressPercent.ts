import type { ExploreSeries } from '../data/content';

/** Returns the progress in per cent, or 0 if `daysCompleted` is missing, as in search results. */
export const getCourseProgressPercent = ({ daysCompleted, totalDays }: ExploreSeries) =>
  daysCompleted && totalDays ? Math.round((daysCompleted / totalDays) * 100) : 0;
