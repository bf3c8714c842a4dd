import type { ResultOf } from 'gql.tada';

import type { withSeriesProgressQuery } from './documents';
import { withoutGaps } from './serviceLists';

/** What somebody has done of one course. The service tells of all courses at once. */
export const getSeriesProgress = ({
  singleSeries,
  seriesDaysCompleted,
  seriesSegmentsCompleted,
}: ResultOf<typeof withSeriesProgressQuery>) => {
  if (!singleSeries || !seriesDaysCompleted || !seriesSegmentsCompleted) return undefined;
  const { id } = singleSeries;

  return {
    daysCompleted: withoutGaps(seriesDaysCompleted).find(({ seriesId }) => seriesId === id)?.daysCompleted ?? 0,
    completedSegmentIds: withoutGaps(seriesSegmentsCompleted.edges)
      .filter(({ node }) => node?.seriesId === id)
      .map(({ node }) => node?.segmentId),
  };
};
