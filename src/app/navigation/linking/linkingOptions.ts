import { findFocusedRoute, getPathFromState, getStateFromPath, type LinkingOptions } from '@react-navigation/native';

import { WEB_DOMAIN, WEB_SCHEME } from '@/env';
import { links } from '@/platform/links';
import { addPageFragment, dropPageFragment } from '@/platform/pageFragment';

import { SeriesRouteName } from '../routeNames';
import { config } from './config';
import { getPath } from './getPath';

/** What screens take from links. Any other parameter could make a screen do what the person never asked for. */
const TAKEN_FROM_LINKS = ['token', 'passwordToken', 'rid', 'emailToken', 'registrationToken', 'referrer', 'utm_medium'];

/** What the browser's address may show. The rest is lost on a reload, and the screen has to cope. */
const SHOWN_IN_ADDRESS: string[] = [];

/** The table's own. Mail programs and browsers add others, which would make a path that leads nowhere. */
const SCREEN_FRAGMENTS = ['#moods', '#select-language'];

/** The fragment goes before the query: the library cuts off all that follows a "?". */
const withParametersOnly = (names: readonly string[], path: string): string => {
  const [, pathname = '', query = '', fragment = ''] = /^([^?#]*)(?:\?([^#]*))?(#.*)?$/s.exec(path) ?? [];
  const kept = query.split('&').filter((parameter) => names.includes(parameter.replace(/=.*/, '')));

  return pathname + (SCREEN_FRAGMENTS.includes(fragment) ? fragment : '') + (kept.length ? `?${kept.join('&')}` : '');
};

/** The longer one first, or its end would count as part of the path. "*" stands for any organisation. */
const prefixes = [`${WEB_SCHEME}://*.${WEB_DOMAIN}`, 'tevoli://tevoli/', 'tevoli://'];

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
  const state = getStateFromPath(withParametersOnly(TAKEN_FROM_LINKS, getPath(path)), config);
  const route = state && findFocusedRoute(state);
  // The address would show the path that a route remembers, and a token with it.
  if (route) delete route.path;
  return state;
};

type ShownState = Parameters<typeof getPathFromState>[0];

/** The course that is in front. */
const getCourseSlug = ({ index, routes }: ShownState): string | undefined => {
  const route = routes[index ?? routes.length - 1];
  const params: { slug?: unknown } | undefined = route?.params;
  if (params && Object.values<string | undefined>(SeriesRouteName).includes(route?.name)) {
    return typeof params.slug === 'string' ? params.slug : undefined;
  }
  return route?.state && getCourseSlug(route.state);
};

/** A reload can't bring back more of a course than its first screen, so that is the address of all of them. */
const getAddress = (state: ShownState, options: Parameters<typeof getPathFromState>[1]) => {
  const slug = getCourseSlug(state);
  return slug ? `/explore/courses/${encodeURIComponent(slug)}` : getPathFromState(state, options);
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
    dropPageFragment(withParametersOnly(SHOWN_IN_ADDRESS, getAddress(state, options)).replace('%23', '#')),
} satisfies LinkingOptions<ReactNavigation.RootParamList>;
