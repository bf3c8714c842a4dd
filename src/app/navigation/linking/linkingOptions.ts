import { findFocusedRoute, getPathFromState, getStateFromPath, type LinkingOptions } from '@react-navigation/native';

import { config } from './config';
import { SHOWN_IN_ADDRESS, TAKEN_FROM_LINKS, withParametersOnly } from './parameters';

export const linkingOptions: LinkingOptions<ReactNavigation.RootParamList> = {
  prefixes: [],
  config,
  getStateFromPath: (path, options) => {
    const state = getStateFromPath(withParametersOnly(TAKEN_FROM_LINKS, path), options);
    const route = state && findFocusedRoute(state);
    // The address would show the path that a route remembers, and a token with it.
    if (route) delete route.path;
    return state;
  },
  getPathFromState: (state, options) => withParametersOnly(SHOWN_IN_ADDRESS, getPathFromState(state, options)),
};
