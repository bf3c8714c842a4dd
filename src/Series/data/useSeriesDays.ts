import { useQuery } from '@apollo/client/react';
import type { ResultOf } from 'gql.tada';
import { useMemo } from 'react';

import { withProps } from '@/app/withProps';

import { withSeriesDaysQuery } from './documents';
import { listSeriesDays } from './dayRules';
import { getSeriesProgress } from './seriesProgress';

const readDays = ({
  singleSeries,
  seriesDaysCompleted,
  seriesSegmentsCompleted,
}: ResultOf<typeof withSeriesDaysQuery>) => {
  if (!singleSeries || !seriesDaysCompleted || !seriesSegmentsCompleted) return undefined;
  const progress = getSeriesProgress(singleSeries.id, { seriesDaysCompleted, seriesSegmentsCompleted });
  return {
    seriesId: singleSeries.id,
    slug: singleSeries.slug ?? '',
    seriesDays: listSeriesDays(singleSeries.seriesDays, progress),
  };
};

/** The days of a course, with how far somebody has come. That may have changed elsewhere, so the cache doesn't count. */
export const useSeriesDays = ({ slug }: { slug: string }) => {
  const { data, loading, refetch } = useQuery(withSeriesDaysQuery, {
    variables: { slug },
    fetchPolicy: 'network-only',
  });
  const days = useMemo(() => data && readDays(data), [data]);

  return { ...(loading ? undefined : days), loading, refetch, error: !loading && !days };
};

export const withSeriesDays = withProps(useSeriesDays);
