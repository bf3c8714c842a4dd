import { useQuery } from '@apollo/client/react';

import { withSeriesProgressQuery } from './documents';
import { getSeriesProgress } from './getSeriesProgress';

export const useSeriesProgress = ({ slug }: { slug: string }) => {
  const { data, loading, refetch } = useQuery(withSeriesProgressQuery, { variables: { slug } });
  const progress = data && !loading ? getSeriesProgress(data) : undefined;

  return {
    loading,
    refetch,
    daysCompleted: progress?.daysCompleted,
    completedSegments: progress?.completedSegmentIds.length,
  };
};
