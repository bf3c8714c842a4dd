import { type RouteProp, useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { SeriesRouteName } from '@/app/navigation/routeNames';
import { DataStates } from '@/Common/DataStates';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

import { CourseErrorMessage } from '../CourseErrorMessage';
import { CourseScrollView } from '../CourseScrollView';
import { SeriesSegmentType } from '../data/segmentTypes';
import { useSeriesDay } from '../data/useSeriesDay';
import { useSeriesDayProgress } from '../data/useSeriesDayProgress';
import { useSeriesTitle } from '../data/useSeriesTitle';
import type { SeriesParamList } from '../routes';
import { useCombinedQueryStates } from '../useCombinedQueryStates';
import { SeriesDayReviewFooter } from './SeriesDayReviewFooter';
import { SeriesDayReviewSegmentRow } from './SeriesDayReviewSegmentRow';

/** The last screen of a course's day, on which the user can reopen the day's segments. */
export const SeriesDayReview = ({ route }: { route: RouteProp<SeriesParamList, 'SeriesDayReview'> }) => {
  const { day, id, slug, complete = false, routeHistory } = route.params;
  const { t } = useTranslation('courses');
  const { primary } = useTheme().colors.text;
  const navigation = useNavigation<NativeStackNavigationProp<SeriesParamList>>();
  const { seriesDay, seriesDayLoading, refetch } = useSeriesDay({ id });
  const { seriesId, seriesTitle, seriesTitleLoading } = useSeriesTitle({ slug });
  const { lastDayInSeries, seriesDayProgressLoading } = useSeriesDayProgress({
    id,
    slug,
    seriesId,
    dayNumber: day,
  });

  useLayoutEffect(() => navigation.setOptions({ title: seriesTitle ?? '' }), [navigation, seriesTitle]);

  const isEndLoading = seriesTitleLoading || (seriesDayProgressLoading && lastDayInSeries === undefined);
  const states = useCombinedQueryStates(isEndLoading ? undefined : seriesDay, [
    { loading: seriesDayLoading || isEndLoading, refetch },
  ]);
  if (states.state !== 'content' || !seriesDay) {
    const error = <CourseErrorMessage message={t('review.error_state.text')} onRetry={states.onRetry} />;
    return <DataStates {...states} error={error} />;
  }

  const openSegment = (segment: number) =>
    navigation.navigate(SeriesRouteName.SeriesSegment, {
      day,
      segment,
      slug,
      analyticsProps: { slug },
      complete,
      routeHistory,
    });

  return (
    <>
      <CourseScrollView>
        {seriesDay.segments.map(({ id: segmentId, title, icon, primarySegmentType }, index) => (
          <SeriesDayReviewSegmentRow
            icon={icon}
            key={segmentId}
            navigateToSegment={
              primarySegmentType === SeriesSegmentType.questionnaire ? undefined : () => openSegment(index + 1)
            }
            title={title}
          />
        ))}
        <View style={styles.praise}>
          <BodyText align="center" color={primary} sizes={[FontSizes.fontSize24]}>
            {t('review.title', { context: lastDayInSeries ? 'course' : 'session' })}
          </BodyText>
          <BodyText align="center" sizes={[FontSizes.fontSize18]}>
            {t('review.subtitle', { context: 'session' })}
          </BodyText>
        </View>
      </CourseScrollView>
      <SeriesDayReviewFooter
        day={day}
        dayId={id}
        hasReminder={Boolean(seriesDay.hasReminder) && !lastDayInSeries}
        routeHistory={routeHistory}
        seriesId={seriesId}
        seriesTitle={seriesTitle}
        slug={slug}
      />
    </>
  );
};

const styles = StyleSheet.create({
  praise: { gap: 8, marginTop: 20, marginBottom: 40 },
});
