import { skipToken, useQuery } from '@apollo/client/react';

import { seriesDaysCompletedQuery, singleSeriesQuery } from './documents';

/**
 * Returns whether the user has completed a course. A completed course stays complete if one of its days is removed
 * later.
 */
export const useIsSeriesCompleted = ({ slug }: { slug: string }) => {
  const series = useQuery(singleSeriesQuery, { variables: { slug } });
  const { id: seriesId, totalDays } = series.data?.singleSeries ?? {};
  const completed = useQuery(seriesDaysCompletedQuery, seriesId ? { variables: { seriesId } } : skipToken);
  const days = completed.data?.seriesDaysCompleted;

  return {
    loading: seriesId ? completed.loading : series.loading,
    refetch: seriesId ? completed.refetch : series.refetch,
    seriesId,
    seriesCompleted: days ? (days[0]?.daysCompleted ?? 0) >= (totalDays ?? 0) : undefined,
  };
};
