import { type ParamListBase, StackActions } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

import { RouteName } from '@/app/navigation/routeNames';

import { findRouteHistory, type HistoryParams, screenParamsForSeriesNavigationFromRoute } from './routeHistory';

/**
 * Closes a course and shows the page that it was opened from. A course that a link opened leads to Explore. The navigation
 * is that of the route in Home's or Explore's stack that holds the whole course.
 */
export const leaveSeries = (
  navigation: NativeStackNavigationProp<ParamListBase>,
  params: HistoryParams | undefined,
) => {
  // Pressed again while the course is leaving, it would close the page below too.
  if (!navigation.isFocused()) return;
  const history = findRouteHistory(params);
  const opener = screenParamsForSeriesNavigationFromRoute(history?.length ? history : ['explore']);
  const page = opener.params;

  // After a finished segment the search isn't open any more: it then takes the course's place.
  if (navigation.getState().routeNames.includes(page.screen)) {
    navigation.dispatch(StackActions.popTo(page.screen, page.params));
  } else {
    navigation.navigate(RouteName.App, { screen: RouteName.AppMain, params: opener });
  }
};
