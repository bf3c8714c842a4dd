import { skipToken, useQuery } from '@apollo/client/react';

import { withSeriesDayIdQuery } from './documents';
import { inOrder } from './serviceLists';

interface Place {
  slug: string;
  /** From 1. */
  dayNumber: number | undefined;
}

/** Finds a day by its place in the course. One that the course doesn't have leads to the first. */
export const useSeriesDayId = ({ slug, dayNumber }: Place) => {
  const { data, loading } = useQuery(withSeriesDayIdQuery, slug && dayNumber ? { variables: { slug } } : skipToken);
  const series = data?.singleSeries;
  const days = inOrder(series?.seriesDays);

  return {
    seriesId: series?.id,
    id: (days[(dayNumber ?? 1) - 1] ?? days[0])?.id,
    seriesDayIdLoading: loading && !series,
  };
};
