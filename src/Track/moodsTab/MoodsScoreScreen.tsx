import { useQuery } from '@apollo/client/react';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { DeviceEventEmitter, ScrollView, StyleSheet } from 'react-native';

import { MoodsRouteName, RouteName } from '@/app/navigation/routeNames';
import { DataStates, useDataStates } from '@/Common/DataStates';
import { ErrorState } from '@/Common/ErrorState';
import { MoodFacePlus } from '@/design/icons';
import { useTranslation } from '@/localisation';

import { AccessCard } from '../AccessCard';
import { checkInRecordedEvent } from '../checkInRecordedEvent';
import { Container } from '../Container';
import { EmptyState } from '../EmptyState';
import { readCheckIns } from '../moods/checkIns';
import { CHECK_IN_SCORES_QUERY } from '../moods/documents';
import { useScoreTab } from '../useScoreTab';
import { CheckInScores } from './CheckInScores';

/** The tab of all that somebody has checked in. */
export const MoodsScoreScreen = () => {
  const { t } = useTranslation('track');
  const navigation = useNavigation();
  // Every visit asks anew, so years of check-ins would only be a burden to the cache.
  const answer = useQuery(CHECK_IN_SCORES_QUERY, { fetchPolicy: 'no-cache' });
  const { data } = answer;
  const states = useDataStates(answer, ({ error, loading, isOffline }) => {
    // An empty list from before it would ask whoever has just checked in to start.
    if (data && (data.allCheckins?.length || !(error || loading))) return 'content';
    if (isOffline) return 'offline';
    return error && !loading ? 'error' : 'placeholder';
  });
  const askForEntry = useEffectEvent(states.onRetry);
  useEffect(() => {
    const recordings = DeviceEventEmitter.addListener(checkInRecordedEvent, () => askForEntry());
    return () => recordings.remove();
  }, []);
  const page = useScoreTab({
    announcement: t('moods.screen_focus_a11y_label'),
    hasFailed: Boolean(answer.error),
    onRetry: states.onRetry,
    refetch: answer.refetch,
  });
  const checkIns = readCheckIns(data?.allCheckins);

  const startCheckIn = () =>
    navigation.navigate(RouteName.App, {
      screen: MoodsRouteName.MoodTrackerNavigator,
      params: { screen: MoodsRouteName.MoodTracker },
    });

  return (
    <DataStates {...states} error={<ErrorState />}>
      {data?.lastMonthCheckins && checkIns.length > 0 ? (
        <ScrollView ref={page}>
          <Container style={styles.scores}>
            <AccessCard
              accessibilityLabel={t('moods.checkin_cta.a11y_label')}
              onPress={startCheckIn}
              text={t('moods.checkin_cta.text')}
            />
            <CheckInScores
              checkIns={checkIns}
              lastMonthMoodIds={data.lastMonthCheckins.flatMap((checkIn) => checkIn?.moodId ?? [])}
              onNavigateAllCheckIns={() => navigation.navigate(MoodsRouteName.AllCheckInsScores)}
            />
          </Container>
        </ScrollView>
      ) : (
        <ScrollView contentContainerStyle={styles.empty}>
          <Container style={styles.centred}>
            <EmptyState
              buttonTitle={t('moods.empty_state.record_button.title')}
              description={t('moods.empty_state.description')}
              emptyStateIcon={MoodFacePlus}
              onButtonPress={startCheckIn}
              title={t('moods.empty_state.title')}
            />
          </Container>
        </ScrollView>
      )}
    </DataStates>
  );
};

const styles = StyleSheet.create({
  scores: { gap: 32 },
  empty: { flexGrow: 1 },
  centred: { justifyContent: 'center' },
});
