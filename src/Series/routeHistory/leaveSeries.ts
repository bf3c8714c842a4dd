import { type ParamListBase, StackActions } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

import { RouteName } from '@/app/navigation/routeNames';

import {
  findRouteHistory,
  type NestedNavigationParams,
  screenParamsForSeriesNavigationFromRoute,
} from './routeHistory';

/**
 * Closes a course and returns to the page from which the user opened it. If a link opened the course, the Explore tab
 * appears. Pass the `navigation` prop of `SeriesNavigatorScreen`.
 */
export const leaveSeries = (
  navigation: NativeStackNavigationProp<ParamListBase>,
  params: NestedNavigationParams | undefined,
) => {
  // A second quick press would also close the page to which the user returns.
  if (!navigation.isFocused()) return;
  const history = findRouteHistory(params);
  const opener = screenParamsForSeriesNavigationFromRoute(history?.length ? history : ['explore']);
  const page = opener.params;

  // `popTo` goes back to the page. If the page is no longer in the stack, `popTo` opens it in place of the course.
  if (navigation.getState().routeNames.includes(page.screen)) {
    navigation.dispatch(StackActions.popTo(page.screen, page.params));
  } else {
    navigation.navigate(RouteName.App, { screen: RouteName.AppMain, params: opener });
  }
};
