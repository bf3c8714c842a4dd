import { inOrder } from './serviceLists';

/** A day as the course's tabs show it. */
export interface SeriesDayEntry {
  id: string;
  /** Its place in the course, from 1. */
  day: number;
  title: string;
  complete: boolean;
  locked: boolean;
  started: boolean;
  segmentsComplete: number;
  segmentsTotal: number;
  highlights: readonly { text: string }[];
}

interface Day {
  id: string;
  title: string | null;
  orderNo: number | null;
  dayHighlight1: string | null;
  dayHighlight2: string | null;
  dayHighlight3: string | null;
  segments: readonly ({ id: string; orderNo: number | null } | null)[] | null;
}

interface Progress {
  daysCompleted: number;
  completedSegmentIds: readonly unknown[];
}

/** Days count by their place, whatever their numbers, and a finished segment counts for those before it too. */
export const listSeriesDays = (
  days: readonly (Day | null)[] | null,
  { daysCompleted, completedSegmentIds }: Progress,
): SeriesDayEntry[] =>
  inOrder(days).map((day, index) => {
    const segments = inOrder(day.segments);
    const complete = index < daysCompleted;
    const segmentsComplete = complete
      ? segments.length
      : segments.findLastIndex(({ id }) => completedSegmentIds.includes(id)) + 1;

    return {
      id: day.id,
      day: index + 1,
      title: day.title ?? '',
      complete,
      locked: index > daysCompleted,
      started: segmentsComplete > 0,
      segmentsComplete,
      segmentsTotal: segments.length,
      highlights: [day.dayHighlight1, day.dayHighlight2, day.dayHighlight3].map((text) => ({ text: text ?? '' })),
    };
  });

type Days = readonly SeriesDayEntry[] | undefined;

export const isSeriesComplete = (days: Days) => days?.every(({ complete }) => complete) ?? false;

export const isSeriesInProgress = (days: Days) =>
  (days?.some(({ started }) => started) ?? false) && !isSeriesComplete(days);

/** The day to go on with. A course that wasn't begun, or is finished, starts with the first. */
export const getActiveSeriesDay = (days: Days) =>
  days && isSeriesInProgress(days) ? days.findLastIndex(({ complete }) => complete) + 2 : 1;

export const getActiveDayStatus = (activeDay: number, days: Days) => {
  const entry = days?.find(({ day }) => day === activeDay);
  return {
    activeDayStarted: entry?.started ?? false,
    activeDayComplete: entry?.complete ?? false,
    activeDayId: entry?.id ?? '',
  };
};
