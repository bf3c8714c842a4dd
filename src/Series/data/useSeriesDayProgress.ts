import { skipToken, useQuery } from '@apollo/client/react';

import { withProps } from '@/app/withProps';
import { Errors } from '@/Services';

import { withSeriesDayProgressQuery } from './documents';
import { withoutGaps } from './serviceLists';

interface Day {
  id: string | undefined;
  slug: string;
  seriesId: string | undefined;
  /** From 1. */
  dayNumber: number | undefined;
}

/** What is done of a day, and where it stands in its course. Says nothing until the day is known. */
export const useSeriesDayProgress = ({ id, slug, seriesId, dayNumber }: Day) => {
  const isKnown = id && slug && seriesId && dayNumber;
  const { data, loading, refetch } = useQuery(
    withSeriesDayProgressQuery,
    isKnown ? { variables: { id, slug, seriesId } } : skipToken,
  );
  if (!isKnown) return {};

  const { seriesSegmentsCompleted, singleSeries, seriesDaysCompletedIds } = (!loading && data) || {};
  const isAnswered = seriesSegmentsCompleted && singleSeries && seriesDaysCompletedIds;
  const completedDays = isAnswered ? withoutGaps(seriesDaysCompletedIds) : [];
  const totalDays = isAnswered ? (singleSeries.totalDays ?? 0) : Infinity;

  return {
    seriesDayProgressLoading: loading,
    seriesDayProgressRefetch: refetch,
    seriesDayProgressError: loading || isAnswered ? undefined : Errors.ServerError,
    /** The oldest comes first. */
    completedSegmentIds: withoutGaps(isAnswered && seriesSegmentsCompleted.edges).map(({ node }) => node?.segmentId),
    seriesDaysCompletedIds: completedDays,
    seriesDayCompleted: completedDays.some(({ dayId }) => dayId === id),
    seriesCompleted: completedDays.length >= totalDays,
    lastDayInSeries: dayNumber === totalDays,
  };
};

export const withSeriesDayProgress = withProps(useSeriesDayProgress);
