import type { ExploreSeries } from '../data/content';

/** Returns the progress as a whole percentage. Search results always have 0, because they have no `daysCompleted`. */
export const getCourseProgressPercent = ({ daysCompleted, totalDays }: ExploreSeries) =>
  daysCompleted && totalDays ? Math.round((daysCompleted / totalDays) * 100) : 0;
