import { CommonActions } from '@react-navigation/native';

import { HomeRouteName, RouteName } from './routeNames';

/** For whoever has just signed in, made anew for each: a navigator follows the same parameters only once. */
export const openHome = () =>
  CommonActions.navigate(RouteName.App, {
    screen: RouteName.AppMain,
    params: { screen: RouteName.Home, params: { screen: HomeRouteName.Index } },
  });
