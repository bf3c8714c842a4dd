import { useQuery } from '@apollo/client/react';
import type { ResultOf } from 'gql.tada';

import { createSeriesDayEntries } from './dayRules';
import { withSeriesDaysQuery } from './documents';
import { getSeriesProgress } from './getSeriesProgress';

const readDays = (data: ResultOf<typeof withSeriesDaysQuery>) => {
  const progress = getSeriesProgress(data);
  const { singleSeries } = data;
  if (!singleSeries || !progress) return undefined;
  return { seriesId: singleSeries.id, seriesDays: createSeriesDayEntries(singleSeries.seriesDays, progress) };
};

/**
 * Fetches the days of a course with the user's progress. Ignores the cache, because the user may have continued on
 * another device.
 */
export const useSeriesDays = ({ slug }: { slug: string }) => {
  const { data, loading, refetch } = useQuery(withSeriesDaysQuery, {
    variables: { slug },
    fetchPolicy: 'network-only',
  });

  return { ...(!loading && data && readDays(data)), loading, refetch };
};
