import { type RouteProp, useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { SeriesRouteName } from '@/app/navigation/routeNames';
import { OfflineErrorView, useIsDisconnected } from '@/Common/offline';
import LoadingIndicator from '@/design/Loading';

import { useSeriesTitle } from '../data/useSeriesTitle';
import type { SeriesParamList } from '../routes';
import { SegmentContent } from './SegmentContent';
import { SegmentError } from './SegmentError';
import { showSkipButton, SkipButton } from './SkipButton';
import { useOpenedSegment } from './useOpenedSegment';

interface OpeningSegmentProps {
  params: SeriesParamList['SeriesSegment'];
  onRetry: () => void;
}

const OpeningSegment = ({ params, onRetry }: OpeningSegmentProps) => {
  const navigation = useNavigation<NativeStackNavigationProp<SeriesParamList>>();
  const { seriesTitle = '' } = useSeriesTitle(params);
  const { day, loading } = useOpenedSegment(params);
  const isOffline = useIsDisconnected();
  const finishedDayId = day?.opened ? undefined : day?.dayId;

  useLayoutEffect(() => navigation.setOptions({ title: seriesTitle }), [navigation, seriesTitle]);

  useEffect(() => {
    if (finishedDayId) navigation.replace(SeriesRouteName.SeriesDayReview, { ...params, id: finishedDayId });
  }, [finishedDayId, navigation, params]);

  if (day?.opened) {
    const { segment, isFinished } = day.opened;
    return (
      <View style={styles.screen} testID={`series-day-${segment.dayNumber}-segment-${segment.segmentNumber}`}>
        <SegmentContent {...day.opened} />
        {showSkipButton() && !isFinished && <SkipButton segment={segment} />}
      </View>
    );
  }
  if (isOffline) return <OfflineErrorView />;
  return loading || day ? <LoadingIndicator /> : <SegmentError onRetry={onRetry} />;
};

/** One segment of a day. */
export const Segment = ({ route: { params } }: { route: RouteProp<SeriesParamList, 'SeriesSegment'> }) => {
  const { slug, day, segment } = params;
  const [attempt, setAttempt] = useState(0);

  return (
    <OpeningSegment
      // A page above it can come back to it with another segment.
      key={[slug, day, segment, attempt].join('/')}
      onRetry={() => setAttempt(attempt + 1)}
      params={params}
    />
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
});
