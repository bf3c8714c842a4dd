import { useQuery } from '@apollo/client/react';

import { SINGLE_SERIES_QUERY } from './documents';

/** Fetches the questions that the user answers before and after a course. */
export const useSeriesQuestionnaire = ({ slug }: { slug: string }) => {
  const { data, loading, refetch } = useQuery(SINGLE_SERIES_QUERY, { variables: { slug } });
  const series = data?.singleSeries ?? undefined;
  return { series, singleSeriesLoading: loading && !series, refetch };
};

export type SeriesQuestionnaire = NonNullable<ReturnType<typeof useSeriesQuestionnaire>['series']>;
