import { getActionFromState, type NavigationAction } from '@react-navigation/native';

import { config, getStateFromLinkPath, stripPrefix } from '../linking';
import { navigationRef } from '../NavigationService';

/** What opens the screen of a path, with what it takes from links. */
export const getActionFromPath = (path: string): NavigationAction | undefined => {
  const state = getStateFromLinkPath(path);
  return state && getActionFromState(state, config);
};

/** Opens the screen of one of the app's own links or of a path in the app, if it is there now. */
export const followLink = (link: string): void => {
  const path = link.startsWith('/') ? link : stripPrefix(link);
  const state = path === undefined ? undefined : getStateFromLinkPath(path);
  const root = navigationRef.current?.getRootState();
  if (!state || !state.routes.every(({ name }) => root?.routeNames.includes(name))) return;
  const action = getActionFromState(state, config);
  if (action) navigationRef.current?.dispatch(action);
};
