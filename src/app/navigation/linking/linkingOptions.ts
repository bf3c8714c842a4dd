import { findFocusedRoute, getStateFromPath, type LinkingOptions } from '@react-navigation/native';

import { WEB_DOMAIN, WEB_SCHEME } from '@/env';
import { links } from '@/platform/links';
import { addPageFragment } from '@/platform/pageFragment';
import { restoreToken } from '@/platform/pageTokens';

import { config } from './config';
import { getAddress } from './getAddress';
import { getPath } from './getPath';

/** What screens take from links. Any other parameter could make a screen do what the person never asked for. */
const TAKEN_FROM_LINKS = ['token', 'passwordToken', 'rid', 'emailToken', 'registrationToken', 'referrer', 'utm_medium'];

/** The table's own. Mail programs and browsers add others, which would make a path that leads nowhere. */
const SCREEN_FRAGMENTS = ['#moods', '#select-language'];

/** The fragment goes before the query: React Navigation cuts off all that follows a "?". */
const cleanPath = (path: string): string => {
  const [, pathname = '', query = '', fragment = ''] = /^([^?#]*)(?:\?([^#]*))?(#.*)?$/s.exec(path) ?? [];
  const kept = query.split('&').filter((parameter) => TAKEN_FROM_LINKS.includes(parameter.replace(/=.*/, '')));

  return pathname + (SCREEN_FRAGMENTS.includes(fragment) ? fragment : '') + (kept.length ? `?${kept.join('&')}` : '');
};

/** The longer one first, or its end would count as part of the path. "*" stands for any organisation. */
const prefixes = [
  `${WEB_SCHEME}://*.${WEB_DOMAIN}`,
  `tevoli://*.${WEB_DOMAIN.replace(/:\d+$/, '')}`,
  'tevoli://tevoli/',
  'tevoli://',
];

const prefixPatterns = prefixes.map(
  (prefix) => new RegExp(`^${prefix.replace(/[.+?^${}()|[\]\\]/g, '\\$&').replace('*', '[^./]+')}`, 'i'),
);

/** The path of one of the app's own links. */
export const stripPrefix = (link: string): string | undefined => {
  const pattern = prefixPatterns.find((one) => one.test(link));
  return pattern && link.replace(pattern, '');
};

/** The screens that a link's path opens, with what they take from links. */
export const getStateFromLinkPath = (path: string) => {
  const state = getStateFromPath(cleanPath(getPath(path)), config);
  const route = state && findFocusedRoute(state);
  // The address would show the path that a route remembers, and a token with it.
  if (route) delete route.path;
  return state;
};

export const linkingOptions = {
  prefixes,
  config,
  // Called before anybody else asks.
  getInitialURL: links.readInitialLink,
  // The app listens by itself, and in a browser too.
  subscribe: () => () => undefined,
  getStateFromPath: (path) => getStateFromLinkPath(restoreToken(addPageFragment(path))),
  getPathFromState: getAddress,
} satisfies LinkingOptions<ReactNavigation.RootParamList>;
