import { findFocusedRoute } from '@react-navigation/native';

import { linkingOptions } from './linkingOptions';

const { config, getPathFromState, getStateFromPath } = linkingOptions;

test.each([
  [
    '/signin?token=a%2Bb%3D&screen=SignIn&next=//other.example',
    'SignInWithToken',
    { token: 'a+b=' },
    '/signinwithtoken',
  ],
  ['/signin?message=Call+me&rid=r-1', 'SignIn', { rid: 'r-1' }, '/signin'],
  ['/signin?token=a#token=a', 'SignInWithToken', { token: 'a' }, '/signinwithtoken'],
  ['/shorts/rain#:~:text=rain', 'ToolsPlayerMain', { tool: 'rain' }, '/shorts/rain'],
  ['/track#moods', 'MoodsScores', undefined, '/track#moods'],
  ['/courses/calm', 'Overview', undefined, '/explore/courses/calm'],
  ['/explore?params=1&initial=false', 'Index', undefined, '/explore'],
  ['/home', 'HomeIndex', undefined, '/home'],
])(
  '%s opens %s with what screens take from links, and none of it stays in the address',
  (path, name, params, address) => {
    const state = getStateFromPath(path);
    expect(state && findFocusedRoute(state)).toEqual({ name, params });
    expect(state && getPathFromState?.(state, config)).toBe(address);
  },
);
