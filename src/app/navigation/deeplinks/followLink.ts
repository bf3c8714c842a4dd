import { getActionFromState, type NavigationAction } from '@react-navigation/native';

import { config, getStateFromLinkPath, stripPrefix } from '../linking';
import { navigationRef } from '../NavigationService';
import { RouteName } from '../routeNames';

/** What opens the screen of a path, with what it takes from links. */
export const getActionFromPath = (path: string): NavigationAction | undefined => {
  const state = getStateFromLinkPath(path);
  return state && getActionFromState(state, config);
};

/** For one of the app's own links, or a path in the app. */
const getStateFromLink = (link: string) => {
  const path = link.startsWith('/') ? link : stripPrefix(link);
  return path === undefined ? undefined : getStateFromLinkPath(path);
};

/** Whether its screen is there only while nobody is signed in. */
export const leadsToSignIn = (link: string): boolean => getStateFromLink(link)?.routes[0]?.name === RouteName.Auth;

/** Opens the screen of a link, if it is there now. */
export const followLink = (link: string): void => {
  const state = getStateFromLink(link);
  const root = navigationRef.current?.getRootState();
  if (!state || !state.routes.every(({ name }) => root?.routeNames.includes(name))) return;
  const action = getActionFromState(state, config);
  if (action) navigationRef.current?.dispatch(action);
};
