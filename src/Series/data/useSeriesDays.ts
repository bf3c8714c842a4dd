import { useQuery } from '@apollo/client/react';
import type { ResultOf } from 'gql.tada';

import { listSeriesDays } from './dayRules';
import { withSeriesDaysQuery } from './documents';
import { getSeriesProgress } from './seriesProgress';

const readDays = (answer: ResultOf<typeof withSeriesDaysQuery>) => {
  const progress = getSeriesProgress(answer);
  const { singleSeries } = answer;
  if (!singleSeries || !progress) return undefined;
  return { seriesId: singleSeries.id, seriesDays: listSeriesDays(singleSeries.seriesDays, progress) };
};

/** The days of a course, with how far somebody has come. That may have changed elsewhere, so the cache doesn't count. */
export const useSeriesDays = ({ slug }: { slug: string }) => {
  const { data, loading, refetch } = useQuery(withSeriesDaysQuery, {
    variables: { slug },
    fetchPolicy: 'network-only',
  });

  return { ...(!loading && data && readDays(data)), loading, refetch };
};
