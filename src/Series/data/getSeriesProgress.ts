import type { ResultOf } from 'gql.tada';

import type { withSeriesProgressQuery } from './documents';
import { removeNulls } from './serviceLists';

/** Returns the user's progress in one course. The server's response contains the progress in all courses. */
export const getSeriesProgress = ({
  singleSeries,
  seriesDaysCompleted,
  seriesSegmentsCompleted,
}: ResultOf<typeof withSeriesProgressQuery>) => {
  if (!singleSeries || !seriesDaysCompleted || !seriesSegmentsCompleted) return undefined;
  const { id } = singleSeries;

  return {
    daysCompleted: removeNulls(seriesDaysCompleted).find(({ seriesId }) => seriesId === id)?.daysCompleted ?? 0,
    completedSegmentIds: removeNulls(seriesSegmentsCompleted.edges)
      .filter(({ node }) => node?.seriesId === id)
      .map(({ node }) => node?.segmentId),
  };
};
