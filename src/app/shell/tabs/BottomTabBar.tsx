import { type BottomTabBarProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { type RouteProp, StackActions, useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { DeviceEventEmitter } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { enableScreens } from 'react-native-screens';

import { logException } from '@/app/logging';
import { guardScreen } from '@/app/navigation/ErrorBoundary';
import { LaunchScreen } from '@/app/navigation/LaunchScreen';
import { RouteName } from '@/app/navigation/routeNames';
import { useAppState } from '@/app/useAppState';
import { HeaderContainer, HeaderTitle, useUserNeedsAdditionalWorkDetails } from '@/Home';
import { HomeNavigatorScreen, useHomeAhead } from '@/Home/appScreens';
import { useTranslation } from '@/localisation';
import { firstPaint } from '@/platform/firstPaint';
import { network } from '@/platform/network';
import { USER_ENTITLEMENTS_QUERY, useUserEntitlements } from '@/Services/entitlements';
import { client } from '@/state';
import { scrollToTopEvent } from '@/Track';

import { assistant, explore, help, talk, track } from '../features';
import type { AppParamList, TabParamList } from '../routes';
import { TabBar } from './TabBar';
import { tabBarIcons } from './tabBarIcons';

// Or a browser leaves the other tabs within reach of the keyboard.
enableScreens();

const Tab = createBottomTabNavigator<TabParamList>();

const AssistantNavigator = assistant.screen((screens) => screens.AssistantNavigator);
const ExploreNavigatorScreen = explore.screen((screens) => screens.ExploreNavigatorScreen);
const TalkNavigatorScreen = talk.screen((screens) => screens.TalkNavigatorScreen);
const TevoliHelpRootScreen = help.screen((screens) => screens.TevoliHelpRootScreen);
const TrackNavigatorScreen = track.screen((screens) => screens.TrackNavigatorScreen);

const renderTabBar = (props: BottomTabBarProps) => <TabBar {...props} />;

const TrackHeader = () => {
  const { t } = useTranslation('navigation');

  return (
    <SafeAreaView edges={['top', 'left', 'right']}>
      <HeaderContainer>
        <HeaderTitle title={t('main_navigator.tabs.track')} />
      </HeaderContainer>
    </SafeAreaView>
  );
};

/**
 * Whoever came through single sign-on may still owe consent or work details. They take the place of the tabs, or a
 * browser's way back would show those.
 */
const useAdditionalInformation = () => {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const { userNeedsAdditionalWorkDetails, userNeedsExplicitPrivacyConsent, loading } =
    useUserNeedsAdditionalWorkDetails();

  useEffect(() => {
    if (!isFocused || loading || !(userNeedsAdditionalWorkDetails || userNeedsExplicitPrivacyConsent)) return;
    navigation.dispatch(
      StackActions.replace(RouteName.AdditionalInfoNeeded, {
        additionalInfoNeeded: userNeedsAdditionalWorkDetails,
        privacyConsentNeeded: userNeedsExplicitPrivacyConsent,
      }),
    );
  }, [navigation, isFocused, loading, userNeedsAdditionalWorkDetails, userNeedsExplicitPrivacyConsent]);
};

/** After a start on a bad line Talk and the support services would be missing as long as the app runs. */
const useLateEntitlements = (areMissing: boolean, isConnected: boolean | null) => {
  const ask = () => {
    // The query itself tells how it went.
    if (areMissing) client.refetchQueries({ include: [USER_ENTITLEMENTS_QUERY] }).catch(() => undefined);
  };
  const askAgain = useEffectEvent(ask);

  useAppState({ onForeground: ask });
  useEffect(() => {
    if (isConnected) askAgain();
  }, [isConnected]);
};

/** By the time that somebody has to call, there may be no connection to fetch the screen and its numbers. */
const useHelpAhead = (hasNumbers: boolean, isConnected: boolean | null) => {
  useEffect(() => {
    firstPaint.then(help.load).catch(logException);
  }, []);
  useEffect(() => {
    if (!hasNumbers || !isConnected) return;
    const ask = async () => {
      await firstPaint;
      const { askAhead } = await help.load();
      await askAhead();
    };
    // The screen asks again, and tells how it went.
    ask().catch(() => undefined);
  }, [hasNumbers, isConnected]);
};

/** Whether it has been so at any time since the screen was opened. */
const useHasBeen = (isSo: boolean): boolean => {
  const [hasBeen, setHasBeen] = useState(isSo);
  if (isSo && !hasBeen) setHasBeen(true);
  return hasBeen || isSo;
};

export const BottomTabBar = ({ route }: { route: RouteProp<AppParamList, 'AppMain'> }) => {
  const { t } = useTranslation('navigation');
  const { isConnected } = useSyncExternalStore(network.onChange, network.current);
  const { entitlements, isKnown, loading } = useUserEntitlements();
  const assumesTalk = loading && route.params?.assumeSuccessfulTalkAuthCheck;
  const isOffline = isConnected === false;
  // An answer changes the tabs in place: nobody is taken away from what they have opened since.
  const hasTabs = useHasBeen(isKnown || !loading || isOffline || Boolean(assumesTalk));
  const hasBeenOffline = useHasBeen(isOffline);
  useAdditionalInformation();
  useHomeAhead();
  useLateEntitlements(!isKnown && !loading, isConnected);
  useHelpAhead(entitlements.tevoliHelp, isConnected);

  if (!hasTabs) return <LaunchScreen />;

  return (
    <Tab.Navigator initialRouteName={RouteName.Home} screenLayout={guardScreen} tabBar={renderTabBar}>
      <Tab.Screen
        component={HomeNavigatorScreen}
        name={RouteName.Home}
        options={{ headerShown: false, tabBarIcon: tabBarIcons.home, title: t('main_navigator.tabs.home') }}
      />
      {entitlements.qiro && (
        <Tab.Screen
          component={AssistantNavigator}
          name={RouteName.AssistantNavigator}
          // Reached from Home and by links, so without a place in the bar.
          options={{ headerShown: false }}
        />
      )}
      {(assumesTalk || entitlements.tevoliTalk) && (
        <Tab.Screen
          component={TalkNavigatorScreen}
          name={RouteName.TalkNavigator}
          options={{ headerShown: false, tabBarIcon: tabBarIcons.talk, title: t('main_navigator.tabs.talk') }}
        />
      )}
      <Tab.Screen
        component={ExploreNavigatorScreen}
        name={RouteName.Explore}
        options={{
          headerShown: false,
          tabBarIcon: tabBarIcons.explore,
          title: t('main_navigator.tabs.explore'),
        }}
      />
      <Tab.Screen
        component={TrackNavigatorScreen}
        listeners={{ tabPress: () => DeviceEventEmitter.emit(scrollToTopEvent) }}
        name={RouteName.Track}
        options={{
          header: () => <TrackHeader />,
          tabBarIcon: tabBarIcons.track,
          title: t('main_navigator.tabs.track'),
        }}
      />
      {/* Without a connection nobody can say yet who may call, and somebody may have to. */}
      {(entitlements.tevoliHelp || (!isKnown && hasBeenOffline)) && (
        <Tab.Screen
          component={TevoliHelpRootScreen}
          name={RouteName.Help}
          options={{ headerShown: false, tabBarIcon: tabBarIcons.help, title: t('main_navigator.tabs.help') }}
        />
      )}
    </Tab.Navigator>
  );
};
