import { CommonActions } from '@react-navigation/native';

import { HomeRouteName, RouteName } from './routeNames';

/**
 * Returns the navigation action that opens the Home tab after a sign-in. Each call creates a new action, because a
 * navigator ignores parameters that it has already received.
 */
export const createOpenHomeAction = () =>
  CommonActions.navigate(RouteName.App, {
    screen: RouteName.AppMain,
    params: { screen: RouteName.Home, params: { screen: HomeRouteName.Index } },
  });
