import { skipToken, useQuery } from '@apollo/client/react';

import { withSeriesTitleQuery } from './documents';

export const useSeriesTitle = ({ slug }: { slug: string }) => {
  const { data, loading } = useQuery(withSeriesTitleQuery, slug ? { variables: { slug } } : skipToken);
  const series = data?.singleSeries;
  return { seriesId: series?.id, seriesTitle: series?.title ?? undefined, seriesTitleLoading: loading && !series };
};
