import { findFocusedRoute, getPathFromState, getStateFromPath, type LinkingOptions } from '@react-navigation/native';

import { links } from '@/platform/links';
import { addPageFragment, dropPageFragment } from '@/platform/pageFragment';

import { config } from './config';
import { getPath } from './getPath';
import { SHOWN_IN_ADDRESS, TAKEN_FROM_LINKS, withParametersOnly } from './parameters';
import { prefixes } from './stripPrefix';

/** The screens that a link's path opens, with what they take from links. */
export const getStateFromLinkPath = (path: string) => {
  const state = getStateFromPath(withParametersOnly(TAKEN_FROM_LINKS, getPath(path)), config);
  const route = state && findFocusedRoute(state);
  // The address would show the path that a route remembers, and a token with it.
  if (route) delete route.path;
  return state;
};

export const linkingOptions = {
  prefixes,
  config,
  getInitialURL: links.initialLink,
  // The app listens by itself, and in a browser too.
  subscribe: () => () => undefined,
  getStateFromPath: (path) => getStateFromLinkPath(addPageFragment(path)),
  getPathFromState: (state, options) =>
    // The table's "#" is the start of a fragment, which the library takes for a sign to encode.
    dropPageFragment(withParametersOnly(SHOWN_IN_ADDRESS, getPathFromState(state, options)).replace('%23', '#')),
} satisfies LinkingOptions<ReactNavigation.RootParamList>;
