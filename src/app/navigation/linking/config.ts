import type { LinkingOptions } from '@react-navigation/native';

import {
  AccountRouteName,
  ExploreRouteName,
  HomeRouteName,
  MoodsRouteName,
  RouteName,
  SeriesOverviewRouteName,
  SeriesRouteName,
  ToolsPlayerRouteName,
  ToolsRouteName,
  WellbeingRouteNames,
} from '../routeNames';

interface PathGroup {
  path?: string;
  /**
   * Further paths of links that open this screen. React Navigation never shows them in the browser’s URL. Paths with a
   * fragment ("#") belong here, because a fragment in the URL would stay there when the next screen opens.
   */
  alias?: string[];
  /** The screen to which the back button leads after a link has opened another screen of the same navigator. */
  initialRouteName?: string;
  screens?: RoutePaths;
}

export type RoutePaths = { [route: string]: string | PathGroup };

export const AuthNavigatorLinkingConfig: RoutePaths = {
  [RouteName.Auth]: {
    initialRouteName: RouteName.GettingStarted,
    screens: {
      [RouteName.GettingStarted]: 'start',
      [RouteName.SignInToYourOrganisation]: 'signintoyourorganisation',
      [RouteName.SignIn]: 'signin',
      [RouteName.SignInWithToken]: 'signinwithtoken',
      [RouteName.FindYourOrganization]: 'search',
      [RouteName.ForgotPassword]: 'forgotpassword',
      [RouteName.SentPasswordReset]: 'sentpasswordreset',
      [RouteName.ResetPassword]: 'reset',
      [RouteName.MagicSignIn]: 'magicsignin',
      [RouteName.MagicSignInConfirmation]: 'magicsigninconfirmation',
      [RouteName.SSOConfirmAccount]: 'sso-confirm-account',
      [RouteName.Register]: 'register',
      [RouteName.AccountVerification]: 'accountverification',
      [RouteName.SignInUsingSSO]: 'signinusingsso',
      [RouteName.SignUpUsingSSO]: 'signupusingsso',
      [RouteName.MixedMode]: 'mixedmode',
    },
  },
};

export const HomeNavigatorLinkingConfig: RoutePaths = {
  [RouteName.Home]: {
    initialRouteName: HomeRouteName.Index,
    screens: { [HomeRouteName.Index]: 'home', [HomeRouteName.Favourites]: 'favourites' },
  },
};

export const ExploreNavigatorLinkingConfig: RoutePaths = {
  [RouteName.Explore]: {
    path: 'explore',
    initialRouteName: ExploreRouteName.Index,
    screens: {
      [ExploreRouteName.Index]: '',
      [ExploreRouteName.Search]: 'search',
      [ExploreRouteName.AllCourses]: {
        path: 'your-courses',
        screens: { [ExploreRouteName.AllCoursesInProgress]: '', [ExploreRouteName.AllCoursesCompleted]: 'completed' },
      },
      [ExploreRouteName.Category]: ':category',
      [ExploreRouteName.Series]: {
        path: 'courses',
        screens: {
          [SeriesRouteName.SingleSeries]: {
            path: ':slug',
            screens: { [SeriesOverviewRouteName.Overview]: '' },
          },
        },
      },
    },
  },
};

export const TrackNavigatorLinkingConfig: RoutePaths = {
  [RouteName.Track]: {
    screens: {
      [WellbeingRouteNames.Score]: 'track',
      [MoodsRouteName.ScoresScreen]: { path: 'moods', alias: ['track#moods'] },
    },
  },
};

export const TalkNavigatorLinkingConfig: RoutePaths = {
  [RouteName.TalkNavigator]: {
    path: 'talk',
    initialRouteName: RouteName.Talk,
    screens: { [RouteName.Talk]: '', [RouteName.BrowsePractitioners]: 'practitioners' },
  },
};

export const AssistantNavigatorLinkingConfig: RoutePaths = {
  [RouteName.AssistantNavigator]: {
    path: 'coach',
    initialRouteName: RouteName.AssistantChat,
    screens: { [RouteName.AssistantChat]: '', [RouteName.AssistantVoiceDisclaimer]: 'voice' },
  },
};

/** The Help tab has the path "call", because a screen with help articles already has the path "help". */
export const SupportServicesLinkingConfig: RoutePaths = { [RouteName.Help]: 'call' };

export const HelpNavigatorLinkingConfig: RoutePaths = {
  [RouteName.Help]: 'help',
  [RouteName.HelpContentFolder]: 'help/:id',
  [RouteName.TevoliHelp]: 'tevoli-help',
};

export const MoodTrackerNavigatorLinkingConfig: RoutePaths = {
  [MoodsRouteName.MoodTrackerNavigator]: { screens: { [MoodsRouteName.MoodTracker]: 'checkin' } },
};

export const ToolsPlayerNavigatorLinkingConfig: RoutePaths = {
  [ToolsRouteName.Player]: {
    screens: {
      [ToolsPlayerRouteName.DailyBoostRedirect]: 'shorts/daily-boost/:tool?',
      [ToolsPlayerRouteName.Main]: 'shorts/:tool',
    },
  },
};

export const InviteColleagueLinkingConfig: RoutePaths = { [AccountRouteName.InviteColleague]: 'invite-a-colleague' };

export const SendInviteLinkingConfig: RoutePaths = { [AccountRouteName.SendInvite]: 'send-an-invite' };

export const AccountLinkingConfig: RoutePaths = {
  [AccountRouteName.Profile]: 'profile',
  [AccountRouteName.Language]: { path: 'language', alias: ['account#select-language'] },
  [AccountRouteName.ChangePassword]: 'change-password',
  [AccountRouteName.ColorSchemePreference]: 'dark-mode',
  [RouteName.AccountDetails]: 'account-details',
  [RouteName.Utilities]: 'account',
  ...InviteColleagueLinkingConfig,
  ...SendInviteLinkingConfig,
};

export const AppNavigatorLinkingConfig: RoutePaths = {
  [RouteName.App]: {
    initialRouteName: RouteName.AppMain,
    screens: {
      [RouteName.AppMain]: {
        screens: {
          ...HomeNavigatorLinkingConfig,
          ...ExploreNavigatorLinkingConfig,
          ...TrackNavigatorLinkingConfig,
          ...TalkNavigatorLinkingConfig,
          ...AssistantNavigatorLinkingConfig,
          ...SupportServicesLinkingConfig,
        },
      },
      [RouteName.WellbeingFocusAreas]: 'select-focus-area',
      ...HelpNavigatorLinkingConfig,
      ...MoodTrackerNavigatorLinkingConfig,
      ...ToolsPlayerNavigatorLinkingConfig,
      ...AccountLinkingConfig,
      [RouteName.ExplicitPrivacyConsent]: 'explicitprivacyconsent',
    },
  },
};

export const allRoutePaths: RoutePaths = {
  ...AuthNavigatorLinkingConfig,
  ...AppNavigatorLinkingConfig,
  Gallery: 'gallery/:section?',
};

// The cast is needed because React Navigation’s types don’t include the screens of lazy-loaded navigators.
export const config = { screens: allRoutePaths } as NonNullable<
  LinkingOptions<ReactNavigation.RootParamList>['config']
>;
