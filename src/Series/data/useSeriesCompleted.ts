import { skipToken, useQuery } from '@apollo/client/react';

import { seriesDaysCompletedQuery, singleSeriesQuery } from './documents';

/** Whether a course is finished. One that has lost a day since is finished too. */
export const useSeriesCompleted = ({ slug }: { slug: string }) => {
  const about = useQuery(singleSeriesQuery, { variables: { slug } });
  const { id: seriesId, totalDays } = about.data?.singleSeries ?? {};
  const completed = useQuery(seriesDaysCompletedQuery, seriesId ? { variables: { seriesId } } : skipToken);
  const days = completed.data?.seriesDaysCompleted;

  return {
    loading: seriesId ? completed.loading : about.loading,
    refetch: seriesId ? completed.refetch : about.refetch,
    seriesId,
    seriesCompleted: days ? (days[0]?.daysCompleted ?? 0) >= (totalDays ?? 0) : undefined,
  };
};
