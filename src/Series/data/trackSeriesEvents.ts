import { track } from '@/app/tracking';

interface DayStatus {
  dayId: string;
  dayNumber: number;
  dayStarted: boolean;
  dayComplete: boolean;
}

const getDayEvent = ({ dayStarted, dayComplete }: DayStatus) => {
  if (dayComplete) return 'series-day-reviewed';
  return dayStarted ? 'series-day-continued' : 'series-day-started';
};

/**
 * Creates a function that sends an analytics event when the user opens a day. For the first day, the function also
 * reports that the course was started or restarted.
 */
export const makeTrackSeriesEvents =
  ({ seriesId, slug }: { seriesId: string | undefined; slug: string }) =>
  (source: string, day: DayStatus) => {
    const { dayId, dayNumber, dayStarted, dayComplete } = day;
    track(getDayEvent(day), { source, seriesId, dayId, seriesSlug: slug, dayNumber });
    if (dayNumber === 1 && (!dayStarted || dayComplete)) {
      track('series-started', { source, seriesId, seriesSlug: slug, isInitial: !dayStarted });
    }
  };
