import { skipToken, useQuery } from '@apollo/client/react';
import type { ResultOf } from 'gql.tada';

import { withSeriesDayProgressQuery } from './documents';
import { removeNulls } from './serviceLists';

interface Day {
  id: string | undefined;
  slug: string;
  seriesId: string | undefined;
  /** Starts at 1. */
  dayNumber: number;
}

/** Returns the IDs of the completed segments, starting with the one that the user completed first. */
export const getCompletedSegmentIds = ({
  seriesSegmentsCompleted,
}: Pick<ResultOf<typeof withSeriesDayProgressQuery>, 'seriesSegmentsCompleted'>) =>
  removeNulls(seriesSegmentsCompleted?.edges).map(({ node }) => node?.segmentId);

/**
 * Returns the completed segments of a course's day, and whether it is the course's last day. Both are missing until all
 * data has loaded.
 */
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
