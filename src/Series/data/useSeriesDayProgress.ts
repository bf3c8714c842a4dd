import { skipToken, useQuery } from '@apollo/client/react';
import type { ResultOf } from 'gql.tada';

import { withSeriesDayProgressQuery } from './documents';
import { withoutGaps } from './serviceLists';

interface Day {
  id: string | undefined;
  slug: string;
  seriesId: string | undefined;
  /** From 1. */
  dayNumber: number;
}

/** The oldest comes first. */
export const getCompletedSegmentIds = ({
  seriesSegmentsCompleted,
}: Pick<ResultOf<typeof withSeriesDayProgressQuery>, 'seriesSegmentsCompleted'>) =>
  withoutGaps(seriesSegmentsCompleted?.edges).map(({ node }) => node?.segmentId);

/** What is done of a day, and whether it ends its course. Says nothing until all of it is known. */
export const useSeriesDayProgress = ({ id, slug, seriesId, dayNumber }: Day) => {
  const { data, loading } = useQuery(
    withSeriesDayProgressQuery,
    id && slug && seriesId ? { variables: { id, slug, seriesId } } : skipToken,
  );
  const { seriesSegmentsCompleted, singleSeries, seriesDaysCompletedIds } = data ?? {};
  if (!seriesSegmentsCompleted || !singleSeries || !seriesDaysCompletedIds) {
    return { seriesDayProgressLoading: loading };
  }

  return {
    seriesDayProgressLoading: loading,
    completedSegmentIds: getCompletedSegmentIds({ seriesSegmentsCompleted }),
    lastDayInSeries: dayNumber === singleSeries.totalDays,
  };
};
