import { useQuery } from '@apollo/client/react';

import { withProps } from '@/app/withProps';

import { withSeriesProgressQuery } from './documents';
import { getSeriesProgress } from './seriesProgress';

/** How much of a course somebody has done. */
export const useSeriesProgress = ({ slug }: { slug: string }) => {
  const { data, loading, refetch } = useQuery(withSeriesProgressQuery, { variables: { slug } });
  const { singleSeries, seriesDaysCompleted, seriesSegmentsCompleted } = data ?? {};

  if (loading) return { loading, refetch };
  if (!singleSeries || !seriesDaysCompleted || !seriesSegmentsCompleted) return { loading, refetch, error: true };
  const progress = getSeriesProgress(singleSeries.id, { seriesDaysCompleted, seriesSegmentsCompleted });
  return {
    loading,
    refetch,
    daysCompleted: progress.daysCompleted,
    completedSegments: progress.completedSegmentIds.length,
  };
};

export const withSeriesProgress = withProps(useSeriesProgress);
