import type { LinkingOptions } from '@react-navigation/native';

import { HomeRouteName, RouteName } from '../routeNames';

type Config = NonNullable<LinkingOptions<ReactNavigation.RootParamList>['config']>;

const AuthNavigatorLinkingConfig = {
  [RouteName.Auth]: {
    // The way back from a sign-in that was opened by its address.
    initialRouteName: RouteName.SignInToYourOrganisation,
    screens: {
      [RouteName.SignInToYourOrganisation]: 'signintoyourorganisation',
      [RouteName.SignIn]: 'signin',
    },
  },
};

const HomeNavigatorLinkingConfig = {
  [RouteName.Home]: { screens: { [HomeRouteName.Index]: 'home' } },
};

const AppNavigatorLinkingConfig = {
  [RouteName.App]: {
    screens: {
      [RouteName.AppMain]: {
        screens: {
          ...HomeNavigatorLinkingConfig,
          [RouteName.Explore]: 'explore',
          [RouteName.Track]: 'track',
          [RouteName.TalkNavigator]: 'talk',
          [RouteName.AssistantNavigator]: 'coach',
          [RouteName.Help]: 'help',
        },
      },
    },
  },
};

/** Which path leads to which screen. */
export const config = {
  screens: { ...AuthNavigatorLinkingConfig, ...AppNavigatorLinkingConfig, Gallery: 'gallery/:section?' },
} satisfies Config;
