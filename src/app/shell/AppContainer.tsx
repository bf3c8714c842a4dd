import { DefaultTheme, NavigationContainer, type NavigationState } from '@react-navigation/native';
import { useEffect, useMemo, useRef } from 'react';

import { TransparentModalProvider } from '@/design/TransparentModal';
import { useTheme } from '@/design/theme';
import type { Stop } from '@/platform/contract';

import { getActiveRouteState } from './activeRoute';
import { subscribeToLinks, useNavigateToDeeplinkBehindFlag, useSetDeeplinkState } from '@/app/navigation/deeplinks';
import { LaunchScreen } from '@/app/navigation/LaunchScreen';
import { linkingOptions } from '@/app/navigation/linking';
import { isReadyRef, navigationRef } from '@/app/navigation/NavigationService';
import { RootNavigatorScreen } from './RootNavigatorScreen';
import {
  HomeRouteName,
  MoodsRouteName,
  RouteName,
  ToolsRouteName,
  WellbeingRouteNames,
} from '@/app/navigation/routeNames';
import {
  redirectToOrgSigninIfMissingGroupId,
  shouldTrackServerside,
  trackClientside,
  trackingRoutes,
  trackServerside,
} from './screenTracking';

/** While its own screens are on their way, a navigator is the innermost route. It is no screen. */
const navigators: readonly string[] = [
  RouteName.Auth,
  RouteName.App,
  RouteName.AppMain,
  RouteName.AssistantNavigator,
  RouteName.TalkNavigator,
  RouteName.Explore,
  RouteName.Track,
  RouteName.PractitionerBookingNavigator,
  HomeRouteName.Series,
  MoodsRouteName.MoodTrackerNavigator,
  ToolsRouteName.Player,
  WellbeingRouteNames.QuestionnaireNavigator,
];

export const AppContainer = () => {
  const { primary } = useTheme().colors.background;
  const theme = useMemo(
    () => ({ ...DefaultTheme, colors: { ...DefaultTheme.colors, background: primary, card: primary } }),
    [primary],
  );
  const previousName = useRef('');
  const stopFollowingLinks = useRef<Stop>(undefined);
  useSetDeeplinkState();
  useNavigateToDeeplinkBehindFlag();

  useEffect(
    () => () => {
      stopFollowingLinks.current?.();
      isReadyRef.current = false;
    },
    [],
  );

  const followState = async (state: NavigationState | undefined) => {
    const { name = '', params = {} } = getActiveRouteState(state) ?? {};
    if (navigators.includes(name)) return;
    const previous = previousName.current;
    previousName.current = name;
    await redirectToOrgSigninIfMissingGroupId(name);
    trackClientside(previous, name, params);
    if (shouldTrackServerside(previous, name, trackingRoutes)) {
      void trackServerside('NAVIGATED_TO_PAGE', { pageName: name });
    }
  };

  return (
    <NavigationContainer
      ref={navigationRef}
      documentTitle={{ enabled: false }}
      fallback={<LaunchScreen />}
      linking={linkingOptions}
      navigationInChildEnabled
      onReady={() => {
        isReadyRef.current = true;
        // No sooner, or the notification that started the app would find no screens to open.
        stopFollowingLinks.current = subscribeToLinks();
        // The library tells changes only, and the first screen is one too.
        void followState(navigationRef.current?.getRootState());
      }}
      onStateChange={(state) => void followState(state)}
      theme={theme}
    >
      <TransparentModalProvider>
        <RootNavigatorScreen />
      </TransparentModalProvider>
    </NavigationContainer>
  );
};
