import { useQuery } from '@apollo/client/react';
import type { ResultOf } from 'gql.tada';

import { withSingleSeriesQuery } from './documents';

const readSeries = (series: NonNullable<ResultOf<typeof withSingleSeriesQuery>['singleSeries']>) => ({
  ...series,
  benefit1: series.benefit1?.stringValue ?? '',
  benefit2: series.benefit2?.stringValue ?? '',
  benefit3: series.benefit3?.stringValue ?? '',
  description: series.description?.longValue ?? '',
  minsPerDay: series.minsPerDay?.numericValue ?? undefined,
});

export type SingleSeries = ReturnType<typeof readSeries>;

export const useSeriesOverview = ({ slug }: { slug: string }) => {
  const { data, loading, refetch } = useQuery(withSingleSeriesQuery, { variables: { slug } });
  const series = data?.singleSeries;
  return {
    singleSeries: series ? readSeries(series) : undefined,
    singleSeriesLoading: loading && !series,
    refetch,
  };
};
