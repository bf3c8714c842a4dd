import { useNavigation, useScrollToTop } from '@react-navigation/native';
import { useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { useFeatureFlag } from '@/app/featureFlags';
import { RouteName } from '@/app/navigation/routeNames';
import { track } from '@/app/tracking';
import { DataStates, useDataStates } from '@/Common/DataStates';
import { useRefetchOnFocus } from '@/Common/useRefetchOnFocus';
import { useTheme } from '@/design/theme';
import { ErrorContainer, GenericError } from '@/Explore';

import { refetchUpcoming, useUpcomingBookingsAndRequests } from '../hooks/useUpcomingBookingsAndRequests';
import { ContentContainer } from '../layout/parts';
import { TalkHeader } from '../layout/TalkHeader';
import { UpcomingEvent } from '../upcoming/UpcomingEvent';
import { UpcomingSession } from '../upcoming/UpcomingSession';
import { findUpcoming } from './findUpcoming';
import { FirstSession } from './FirstSession';
import { LandingScreen } from './LandingScreen';

/** What was cancelled a moment ago must not be seen again, so this waits for the latest. */
const showLatest = ({ data, loading }: { data?: unknown; loading: boolean }) => {
  if (loading) return 'placeholder';
  return data === undefined ? 'error' : 'content';
};

/** The next session with what helps to prepare for it, or the way to a first one. */
export const TalkScreen = () => {
  const { primary } = useTheme().colors.background;
  const hasNewCard = useFeatureFlag('talk-cancel-booking-not-within-24-hours');
  const preparesSessions = useFeatureFlag('talk-mobile-app-enable-outcome-measures-jan-24');
  const navigation = useNavigation();
  const page = useRef<ScrollView>(null);
  useScrollToTop(page);

  // A look at another tab must not cost what was filled in here.
  const upcoming = useUpcomingBookingsAndRequests({ limit: 10, notifyOnNetworkStatusChange: false });
  useRefetchOnFocus(upcoming.refetch, upcoming.loading || upcoming.hasBookingOrRequest);

  const item = findUpcoming(upcoming);
  const states = useDataStates({ data: item, loading: upcoming.loading, refetch: refetchUpcoming }, showLatest);

  const openUserLocationModal = () => {
    track('talk-home-browse-practitioners-selected');
    navigation.navigate(RouteName.App, { screen: RouteName.TalkLocationAreas });
  };

  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={[styles.screen, { backgroundColor: primary }]}>
      <DataStates
        {...states}
        error={
          <ErrorContainer>
            <GenericError onRetry={states.onRetry} retry />
          </ErrorContainer>
        }
      >
        <ScrollView contentContainerStyle={styles.page} ref={page}>
          {item ? (
            <>
              {hasNewCard && (
                <ContentContainer>
                  <TalkHeader />
                </ContentContainer>
              )}
              {preparesSessions ? (
                <UpcomingSession {...item} openUserLocationModal={openUserLocationModal} userID={upcoming.userId} />
              ) : (
                <ContentContainer padVertically={false}>
                  <UpcomingEvent {...item} openUserLocationModal={openUserLocationModal} />
                </ContentContainer>
              )}
              <FirstSession />
            </>
          ) : (
            <LandingScreen />
          )}
        </ScrollView>
      </DataStates>
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { flexGrow: 1, paddingTop: 16 },
});
