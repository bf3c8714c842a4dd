import { getActionFromState, type NavigationAction } from '@react-navigation/native';

import { config, getStateFromLinkPath, getPathFromAppLink } from '../linking';
import { navigationRef } from '../NavigationService';
import { RouteName } from '../routeNames';

/** Returns the navigation action that opens the screen of a path. Only allowed parameters are passed to the screen. */
export const getNavigationActionFromPath = (path: string): NavigationAction | undefined => {
  const state = getStateFromLinkPath(path);
  return state && getActionFromState(state, config);
};

/** Accepts a complete link to the app or only its path. */
const getStateFromLink = (link: string) => {
  const path = link.startsWith('/') ? link : getPathFromAppLink(link);
  return path === undefined ? undefined : getStateFromLinkPath(path);
};

/** Whether the link opens a screen that exists only while no user is signed in. */
export const isLinkToSignIn = (link: string): boolean => getStateFromLink(link)?.routes[0]?.name === RouteName.Auth;

/** Opens the screen of a link. Does nothing if the screen doesn’t exist, for example because no user is signed in. */
export const openScreenOfLink = (link: string): void => {
  const state = getStateFromLink(link);
  const root = navigationRef.current?.getRootState();
  if (!state || !state.routes.every(({ name }) => root?.routeNames.includes(name))) return;
  const action = getActionFromState(state, config);
  if (action) navigationRef.current?.dispatch(action);
};
