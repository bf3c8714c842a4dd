import { type RouteProp, useNavigation } from '@react-navigation/native';
import { useContext } from 'react';

import { SeriesRouteName } from '@/app/navigation/routeNames';
import { DataStates } from '@/Common/DataStates';

import { useIsSeriesCompleted } from '../data/useIsSeriesCompleted';
import { useSeriesProgress } from '../data/useSeriesProgress';
import { SingleSeriesContext } from '../routeHistory/SingleSeriesContext';
import type { SeriesOverviewParamList } from '../routes';
import { useCombinedQueryStates } from '../useCombinedQueryStates';
import { SeriesReviewCompletedState } from './SeriesReviewCompletedState';
import { SeriesReviewEmptyState } from './SeriesReviewEmptyState';

/** The Review tab of a course, which shows the user's results once the course is complete. */
export const SeriesReviewScreen = ({ route }: { route: RouteProp<SeriesOverviewParamList, 'Review'> }) => {
  const navigation = useNavigation();
  const slug = useContext(SingleSeriesContext);
  const completed = useIsSeriesCompleted({ slug });
  const progress = useSeriesProgress({ slug });
  const { seriesId, seriesCompleted } = completed;
  const { daysCompleted = 0, completedSegments } = progress;
  const isKnown = seriesCompleted !== undefined && completedSegments !== undefined;
  const states = useCombinedQueryStates(isKnown ? completed : undefined, [completed, progress]);
  const seriesInProgress = Boolean(completedSegments);

  const navigateToSeries = () =>
    navigation.navigate(SeriesRouteName.SeriesSegment, {
      ...(seriesInProgress ? { day: daysCompleted + 1 } : { day: 1, segment: 1 }),
      slug,
      analyticsProps: { slug },
      routeHistory: route.params?.routeHistory,
    });

  return (
    <DataStates {...states}>
      {seriesCompleted && seriesId ? (
        <SeriesReviewCompletedState seriesId={seriesId} slug={slug} />
      ) : (
        <SeriesReviewEmptyState navigateToSeries={navigateToSeries} seriesInProgress={seriesInProgress} />
      )}
    </DataStates>
  );
};
