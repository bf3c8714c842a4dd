import { findFocusedRoute } from '@react-navigation/native';

import { linkingOptions } from './linkingOptions';

const { config, getPathFromState, getStateFromPath } = linkingOptions;

test.each([
  ['/signin?token=a%2Bb%3D&screen=SignIn&next=//other.example', 'SignIn', { token: 'a+b=' }, '/signin'],
  ['/explore?params=1&initial=false', 'Explore', undefined, '/explore'],
  ['/home', 'HomeIndex', undefined, '/home'],
])(
  '%s opens %s with what screens take from links, and none of it stays in the address',
  (path, name, params, address) => {
    const state = getStateFromPath?.(path, config);
    expect(state && findFocusedRoute(state)).toEqual({ name, params });
    expect(state && getPathFromState?.(state, config)).toBe(address);
  },
);
