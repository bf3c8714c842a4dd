import type { RouteProp } from '@react-navigation/native';
import { useContext } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';

import { DataStates } from '@/Common/DataStates';
import { useTheme } from '@/design/theme';

import { useSeriesDays } from '../data/useSeriesDays';
import { SingleSeriesContext } from '../routeHistory/SingleSeriesContext';
import type { SeriesOverviewParamList } from '../routes';
import { useCombinedQueryStates } from '../useCombinedQueryStates';
import { initialSlide } from './initialSlide';
import { SeriesDaySlider } from './SeriesDaySlider';

const SeriesProgressLoader = () => (
  <View style={styles.loader}>
    <ActivityIndicator color={useTheme().colors.primary} size="large" testID="seriesProgressActivityIndicator" />
  </View>
);

/** The Progress tab of a course, which shows the course's days side by side. */
export const SeriesProgress = ({ route }: { route: RouteProp<SeriesOverviewParamList, 'Progress'> }) => {
  const { day, routeHistory } = route.params ?? {};
  const slug = useContext(SingleSeriesContext);
  const days = useSeriesDays({ slug });
  const { seriesId, seriesDays } = days;

  return (
    <DataStates {...useCombinedQueryStates(seriesDays, [days])} placeholder={<SeriesProgressLoader />}>
      {seriesId && seriesDays && (
        <ScrollView>
          <SeriesDaySlider
            firstItem={initialSlide(seriesDays, day)}
            routeHistory={routeHistory}
            seriesDays={seriesDays}
            seriesId={seriesId}
            slug={slug}
          />
        </ScrollView>
      )}
    </DataStates>
  );
};

const styles = StyleSheet.create({
  loader: { flex: 1, justifyContent: 'center' },
});
