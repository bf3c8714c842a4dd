import { type RouteProp, useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useLayoutEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { SeriesRouteName } from '@/app/navigation/routeNames';
import { contentContainerStyle } from '@/design/ContentContainer';
import LoadingIndicator from '@/design/Loading';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

import { SeriesSegmentType } from '../data/segmentTypes';
import { useSeriesDay } from '../data/useSeriesDay';
import { useSeriesDayProgress } from '../data/useSeriesDayProgress';
import { useSeriesTitle } from '../data/useSeriesTitle';
import type { SeriesParamList } from '../routes';
import { SeriesDayReviewFooter } from './SeriesDayReviewFooter';
import { SeriesDayReviewSegmentRow } from './SeriesDayReviewSegmentRow';

/** The end of a day, and the way back into its segments. */
export const SeriesDayReview = ({ route }: { route: RouteProp<SeriesParamList, 'SeriesDayReview'> }) => {
  const { day, id, slug, complete = false, routeHistory } = route.params;
  const { t } = useTranslation('courses');
  const { primary } = useTheme().colors.text;
  const navigation = useNavigation<NativeStackNavigationProp<SeriesParamList>>();
  const { seriesDay, seriesDayLoading } = useSeriesDay({ id });
  const { seriesId, seriesTitle, seriesTitleLoading } = useSeriesTitle({ slug });
  const { lastDayInSeries, seriesDayProgressLoading } = useSeriesDayProgress({
    id,
    slug,
    seriesId,
    dayNumber: day,
  });

  useLayoutEffect(() => navigation.setOptions({ title: seriesTitle ?? '' }), [navigation, seriesTitle]);

  const isEndLoading = seriesDayProgressLoading && lastDayInSeries === undefined;
  if (seriesDayLoading || seriesTitleLoading || isEndLoading) return <LoadingIndicator />;
  if (!seriesDay) {
    return (
      <BodyText align="center" sizes={[FontSizes.fontSize16]} style={styles.error}>
        {t('review.error_state.text')}
      </BodyText>
    );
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
      <ScrollView contentContainerStyle={contentContainerStyle}>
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
      </ScrollView>
      <SeriesDayReviewFooter
        day={day}
        hasReminder={Boolean(seriesDay.hasReminder) && !lastDayInSeries}
        routeHistory={routeHistory}
        seriesId={seriesId}
        seriesTitle={seriesTitle}
        sessionId={id}
        slug={slug}
      />
    </>
  );
};

const styles = StyleSheet.create({
  error: { margin: 20 },
  praise: { gap: 8, marginTop: 20, marginBottom: 40 },
});
