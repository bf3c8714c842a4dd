import { USER_AUTH_IS_AUTHENTICATED_QUERY } from '@/Auth';
import { cache } from '@/state';

import { watchAuthentication } from './useAuthenticationState';

const mark = (authenticated: boolean) =>
  cache.writeQuery({
    query: USER_AUTH_IS_AUTHENTICATED_QUERY,
    data: { app: { __typename: 'AppState', authenticated } },
  });

test('a sign-out is told although the cache is emptied with it, and that is no change of its own', () => {
  const told: boolean[] = [];
  watchAuthentication((isAuthenticated) => told.push(isAuthenticated));
  mark(true);
  mark(false);
  cache.restore({});
  expect(told).toEqual([true, false]);
});
