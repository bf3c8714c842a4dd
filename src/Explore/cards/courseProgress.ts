import type { ExploreSeries } from '../data/content';

/** In whole per cent. Search finds courses without their days: they count as not started. */
export const getCourseProgress = ({ daysCompleted, totalDays }: ExploreSeries) =>
  daysCompleted && totalDays ? Math.round((daysCompleted / totalDays) * 100) : 0;
