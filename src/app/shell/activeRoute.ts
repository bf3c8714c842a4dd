import type { NavigationState, PartialState } from '@react-navigation/native';

type State = NavigationState | PartialState<NavigationState>;
type Route = State['routes'][number];

/** The innermost screen in front. */
export const getActiveRouteState = (state: State | undefined): Route | undefined => {
  const route = state?.routes[state.index ?? state.routes.length - 1];
  return route?.state ? getActiveRouteState(route.state) : route;
};

export const getActiveRouteName = (state: State | undefined): string | undefined => getActiveRouteState(state)?.name;
