import type { RouteProp } from '@react-navigation/native';

import { useSetBrazeLanguage } from '@/app/braze';
import { useFeatureFlag } from '@/app/featureFlags';
import { useInitialiseUserForTracking } from '@/app/tracking';
import { useActiveUserTracking } from './useActiveUserTracking';
import { MainNavBackButton, renderBackButton } from '@/Common/BackButton';
import { AccessibleHeader } from '@/Common/headers';
import { PlaceholderScreen } from '@/Common/PlaceholderScreen';
import { useTheme } from '@/design/theme';
import { useTranslation } from '@/localisation';

import type { AppParamList } from './appRoutes';
import { BottomTabBar } from './tabs/BottomTabBar';
import { useNavigateToKilledAppDeepLink, useNavigateToLanguageLink } from '@/app/navigation/deeplinks';
import { lazyScreen, lazyScreens } from '@/app/navigation/lazyScreen';
import { navigationRef } from '@/app/navigation/NavigationService';
import {
  AccountRouteName,
  MoodsRouteName,
  RouteName,
  SeriesRouteName,
  ToolsRouteName,
  WellbeingRouteNames,
} from '@/app/navigation/routeNames';
import { createNativeStackNavigator } from '@/app/navigation/stacks';

const Stack = createNativeStackNavigator<AppParamList>();

const LanguageScreen = lazyScreen(() => import('@/localisation/LanguageScreen/LanguageScreen'));
const signingIn = lazyScreens(() => import('@/LoggedOut/laterScreens'));
const AdditionalInfoNeededScreen = signingIn.screen((screens) => screens.AdditionalInfoNeededScreen);
const ExplicitPrivacyConsentScreen = signingIn.screen((screens) => screens.ExplicitPrivacyConsentScreen);

/** Stands where a feature's screen will be. */
const Unbuilt = ({ route }: { route: RouteProp<AppParamList> }) => <PlaceholderScreen title={route.name} />;

const fullScreen = { presentation: 'containedModal', headerShown: false, headerTitleAlign: 'center' } as const;
const dialog = { presentation: 'transparentModal', animation: 'fade', headerShown: false } as const;

/** A title that the screen reader goes to, and the way back. */
const headed = {
  headerShown: true,
  headerTitleAlign: 'center',
  headerBackVisible: false,
  headerTitle: ({ children }: { children: string }) => <AccessibleHeader title={children} />,
  headerLeft: renderBackButton,
} as const;

/** A help folder brings its title along. Opened by a link it has none. */
const getHelpTitle = () => {
  const params: { title?: unknown } | undefined = navigationRef.current?.getCurrentRoute()?.params;
  return typeof params?.title === 'string' ? params.title : '';
};

const AppNavigatorScreen = () => {
  useInitialiseUserForTracking();
  useSetBrazeLanguage();
  useNavigateToKilledAppDeepLink();
  useActiveUserTracking();
  const { colors } = useTheme();
  const { t } = useTranslation(['account', 'invite_a_loved_one', 'track']);
  const showsLanguages = useFeatureFlag('show-in-app-language-picker-mobile');
  useNavigateToLanguageLink(showsLanguages);
  const headedOverContent = { ...headed, headerTransparent: true };

  return (
    <Stack.Navigator
      initialRouteName={RouteName.AppMain}
      screenOptions={{ headerShown: false, headerTitleStyle: { color: colors.text.primary } }}
    >
      <Stack.Screen component={BottomTabBar} name={RouteName.AppMain} />

      <Stack.Group screenOptions={fullScreen}>
        <Stack.Screen component={Unbuilt} name={WellbeingRouteNames.About} options={dialog} />
        <Stack.Screen component={Unbuilt} name={WellbeingRouteNames.QuestionnaireNavigator} />
        <Stack.Screen component={Unbuilt} name={MoodsRouteName.MoodTrackerNavigator} />
        <Stack.Screen
          component={Unbuilt}
          name={MoodsRouteName.AllCheckInsScores}
          options={{
            headerShown: true,
            headerLeft: renderBackButton,
            title: t('track:navigation.moods.all_check_ins'),
          }}
        />
        <Stack.Screen component={Unbuilt} name={SeriesRouteName.MediaTranscriptSegment} />
        <Stack.Screen component={Unbuilt} name={RouteName.HelpEapServiceContacts} options={dialog} />
        <Stack.Screen component={Unbuilt} name={RouteName.TalkLocationAreas} options={dialog} />
        <Stack.Screen component={Unbuilt} name={RouteName.TalkPractitionerFilters} options={dialog} />
        <Stack.Screen component={Unbuilt} name={RouteName.PractitionerBookingNavigator} />
        <Stack.Screen
          component={AdditionalInfoNeededScreen}
          name={RouteName.AdditionalInfoNeeded}
          options={{ gestureEnabled: false }}
        />
        <Stack.Screen component={Unbuilt} name={RouteName.WellbeingFocusAreas} options={dialog} />
      </Stack.Group>

      <Stack.Group screenOptions={dialog}>
        <Stack.Screen component={Unbuilt} name={RouteName.AssistantSettings} />
        <Stack.Screen component={Unbuilt} name={RouteName.AssistantSettingsAbout} />
        <Stack.Screen component={Unbuilt} name={RouteName.AssistantSettingsClearChat} />
      </Stack.Group>

      <Stack.Screen component={Unbuilt} name={SeriesRouteName.SeriesVideoPlayer} />
      <Stack.Screen component={Unbuilt} name={SeriesRouteName.SeriesAudioPlayer} />
      <Stack.Screen component={Unbuilt} name={ToolsRouteName.Player} options={{ gestureEnabled: false }} />

      <Stack.Group screenOptions={headed}>
        <Stack.Screen
          component={Unbuilt}
          name={RouteName.AccountDetails}
          options={{ title: t('account_details.title') }}
        />
        <Stack.Screen
          component={Unbuilt}
          name={AccountRouteName.Profile}
          options={{ title: t('account_index.tabs.profile') }}
        />
        <Stack.Screen
          component={Unbuilt}
          name={AccountRouteName.ProfileEmailInfo}
          options={{ title: t('account_index.tabs.profile') }}
        />
        <Stack.Screen
          component={Unbuilt}
          name={AccountRouteName.ChangePassword}
          options={{ title: t('change_password.title') }}
        />
        {showsLanguages && (
          <Stack.Screen
            component={LanguageScreen}
            name={AccountRouteName.Language}
            options={{ title: t('language.title') }}
          />
        )}
        <Stack.Screen
          component={Unbuilt}
          name={AccountRouteName.ColorSchemePreference}
          options={{ title: t('dark_mode.title') }}
        />
        <Stack.Screen
          component={Unbuilt}
          name={AccountRouteName.LovedOne}
          options={{ title: t('invite_a_loved_one:send_invite.header') }}
        />
      </Stack.Group>

      <Stack.Group screenOptions={headedOverContent}>
        <Stack.Screen
          component={Unbuilt}
          name={AccountRouteName.SendInvite}
          options={{ title: t('navigation.send_invite') }}
        />
        <Stack.Screen
          component={Unbuilt}
          name={AccountRouteName.InviteColleague}
          options={{ title: t('navigation.invite_colleague') }}
        />
      </Stack.Group>

      <Stack.Group screenOptions={() => ({ ...headed, title: getHelpTitle() })}>
        <Stack.Screen component={Unbuilt} name={RouteName.Help} />
        <Stack.Screen component={Unbuilt} name={RouteName.HelpContentFolder} />
        <Stack.Screen component={Unbuilt} name={RouteName.TevoliHelp} />
        <Stack.Screen component={Unbuilt} name={RouteName.HelpEapService} />
      </Stack.Group>

      <Stack.Screen
        component={Unbuilt}
        name={WellbeingRouteNames.CategoryScore}
        options={({ route }) => ({
          headerShown: true,
          headerLeft: () => <MainNavBackButton />,
          title: route.params.name,
        })}
      />
      <Stack.Screen
        component={Unbuilt}
        name={RouteName.Utilities}
        options={{ headerShown: true, headerTitleAlign: 'center', headerLeft: renderBackButton }}
      />
      <Stack.Screen component={ExplicitPrivacyConsentScreen} name={RouteName.ExplicitPrivacyConsent} />
    </Stack.Navigator>
  );
};

export default AppNavigatorScreen;
