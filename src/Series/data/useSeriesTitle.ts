import { skipToken, useQuery } from '@apollo/client/react';

import { withProps } from '@/app/withProps';

import { withSeriesTitleQuery } from './documents';

export const useSeriesTitle = ({ slug }: { slug: string }) => {
  const { data, loading } = useQuery(withSeriesTitleQuery, slug ? { variables: { slug } } : skipToken);
  const series = data?.singleSeries;
  return { seriesId: series?.id, seriesTitle: series?.title ?? undefined, seriesTitleLoading: loading && !series };
};

export const withSeriesTitle = withProps(useSeriesTitle);
