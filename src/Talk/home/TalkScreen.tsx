import { useNavigation, useScrollToTop } from '@react-navigation/native';
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { useFeatureFlag } from '@/app/featureFlags';
import { RouteName } from '@/app/navigation/routeNames';
import { track } from '@/app/tracking';
import { DataStates, useDataStates } from '@/Common/DataStates';
import { useRefetchOnFocus } from '@/Common/useRefetchOnFocus';
import { readableWidthStyle } from '@/design/ContentContainer';
import { useTheme } from '@/design/theme';
import { ErrorContainer, GenericError } from '@/Explore';

import type { UpcomingBookingsAndRequests } from '../hooks/useUpcomingBookingsAndRequests';
import { ContentContainer } from '../layout/parts';
import { TalkHeader } from '../layout/TalkHeader';
import type { UpcomingSessionOrRequest } from '../meeting/getEventData';
import { UpcomingEvent } from '../upcoming/UpcomingEvent';
import { UpcomingSession } from '../upcoming/UpcomingSession';
import { FirstSession } from './FirstSession';
import { LandingScreen } from './LandingScreen';

interface TalkScreenProps {
  /** `null` if the user has no upcoming session or booking request. `undefined` until both lists are loaded. */
  item: UpcomingSessionOrRequest | null | undefined;
  upcoming: UpcomingBookingsAndRequests;
}

/**
 * Talk home screen. Shows the next session and how to prepare for it, or `LandingScreen` if the user has no session.
 */
export const TalkScreen = ({ item, upcoming }: TalkScreenProps) => {
  const { primary } = useTheme().colors.background;
  const hasNewCard = useFeatureFlag('talk-cancel-booking-not-within-24-hours');
  const preparesSessions = useFeatureFlag('talk-mobile-app-enable-outcome-measures-jan-24');
  const navigation = useNavigation();
  const page = useRef<ScrollView>(null);
  useScrollToTop(page);

  useRefetchOnFocus(upcoming.refetch, false);
  const states = useDataStates(upcoming, ({ loading }) => {
    if (item !== undefined) return 'content';
    return loading ? 'placeholder' : 'error';
  });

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
              <View style={readableWidthStyle}>
                {preparesSessions ? (
                  <UpcomingSession {...item} openUserLocationModal={openUserLocationModal} userID={upcoming.userId} />
                ) : (
                  <ContentContainer padVertically={false}>
                    <UpcomingEvent {...item} openUserLocationModal={openUserLocationModal} />
                  </ContentContainer>
                )}
              </View>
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
