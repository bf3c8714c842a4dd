import { type RouteProp, useNavigation } from '@react-navigation/native';
import { useContext } from 'react';

import { SeriesRouteName } from '@/app/navigation/routeNames';
import { DataStates } from '@/Common/DataStates';

import { getActiveDayStatus, getActiveSeriesDay, isSeriesComplete, isSeriesInProgress } from '../data/dayRules';
import { makeTrackSeriesEvents } from '../data/trackSeriesEvents';
import { useSeriesDays } from '../data/useSeriesDays';
import { useSeriesOverview } from '../data/useSeriesOverview';
import { SingleSeriesContext } from '../routeHistory/SingleSeriesContext';
import type { SeriesOverviewParamList } from '../routes';
import { useCombinedQueryStates } from '../useCombinedQueryStates';
import { SingleSeriesComponent } from './SingleSeriesComponent';

export const SeriesOverview = ({ route }: { route: RouteProp<SeriesOverviewParamList, 'Overview'> }) => {
  const navigation = useNavigation();
  const slug = useContext(SingleSeriesContext);
  const { singleSeries, singleSeriesLoading, refetch } = useSeriesOverview({ slug });
  const days = useSeriesDays({ slug });
  const { seriesDays } = days;
  const states = useCombinedQueryStates(singleSeries && seriesDays, [{ loading: singleSeriesLoading, refetch }, days]);
  const seriesInProgress = isSeriesInProgress(seriesDays);

  const open = (source: string) => {
    if (!singleSeries || !navigation.isFocused()) return;
    const day = getActiveSeriesDay(seriesDays);
    const { activeDayId, activeDayStarted, activeDayComplete } = getActiveDayStatus(day, seriesDays);
    makeTrackSeriesEvents({ seriesId: singleSeries.id, slug })(source, {
      dayNumber: day,
      dayComplete: activeDayComplete,
      dayStarted: activeDayStarted,
      dayId: activeDayId,
    });
    navigation.navigate(SeriesRouteName.SeriesSegment, {
      day,
      // If the course is in progress, `segment` is omitted, which opens the first unfinished segment.
      ...(!seriesInProgress && { segment: 1 }),
      slug,
      analyticsProps: { slug },
      complete: isSeriesComplete(seriesDays),
      routeHistory: route.params?.routeHistory,
    });
  };

  return (
    <DataStates {...states}>
      {singleSeries && (
        <SingleSeriesComponent onPress={open} seriesInProgress={seriesInProgress} singleSeries={singleSeries} />
      )}
    </DataStates>
  );
};
