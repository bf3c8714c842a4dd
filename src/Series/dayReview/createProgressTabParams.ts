import { SeriesOverviewRouteName } from '@/app/navigation/routeNames';

import type { SeriesParamList } from '../routes';

interface Day {
  day: number;
  slug: string;
  routeHistory?: readonly string[];
}

/** Returns the navigation parameters that open a course's Progress tab and show `day` in it. */
export const createProgressTabParams = ({ day, slug, routeHistory }: Day): SeriesParamList['SingleSeries'] => ({
  screen: SeriesOverviewRouteName.Progress,
  params: { day, slug, analyticsProps: { slug }, routeHistory },
  slug,
  routeHistory,
});
