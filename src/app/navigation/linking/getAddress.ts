import { findFocusedRoute, getPathFromState, type NavigationState, type PartialState } from '@react-navigation/native';

import { SeriesRouteName } from '../routeNames';
import { config, type Paths, screenPaths } from './config';

type ShownState = NavigationState | PartialState<NavigationState>;

const getRoutesUpToFront = ({ index, routes }: ShownState) => routes.slice(0, (index ?? routes.length - 1) + 1);

/** The course that is in front. */
const getCourseSlug = (state: ShownState): string | undefined => {
  const route = getRoutesUpToFront(state).at(-1);
  const params: { slug?: unknown } | undefined = route?.params;
  if (params && Object.values<string | undefined>(SeriesRouteName).includes(route?.name)) {
    return typeof params.slug === 'string' ? params.slug : undefined;
  }
  return route?.state && getCourseSlug(route.state);
};

/** What is left in front when the screens that have no path are taken away. */
const findReloadable = (state: ShownState, paths: Paths): PartialState<NavigationState> | undefined => {
  for (const route of getRoutesUpToFront(state).reverse()) {
    const place = paths[route.name];
    const { path, screens } = typeof place === 'object' ? place : { path: place };
    const inner = screens && route.state && findReloadable(route.state, screens);
    if (inner || path !== undefined) return { routes: [{ ...route, state: inner }] };
  }
  return undefined;
};

/**
 * What the browser's address says, which is all that a reload knows. None of the parameters is in it, as they may be
 * secret, so a screen that can't do without leads back to the one below it, and a course to its first.
 */
export const getAddress = (state: ShownState): string => {
  const slug = getCourseSlug(state);
  if (slug) return `/explore/courses/${encodeURIComponent(slug)}`;
  const reloadable = findReloadable(state, screenPaths);
  if (!reloadable) return '/';
  const path = getPathFromState(reloadable, config).replace(/\?.*/s, '');
  const name = findFocusedRoute(state)?.name;
  // React Navigation finds the way back by addresses, so no two of a stack may be the same.
  return name === findFocusedRoute(reloadable)?.name ? path : `${path}?open=${name}`;
};
