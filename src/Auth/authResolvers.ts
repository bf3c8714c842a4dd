import type { LocalState } from '@apollo/client/local-state';

import { getItem, LocalStoreKey } from '@/app/localstorage';
import { secureGetItem, SecureStoreKey } from '@/app/secureStorage';

import { getCurrentAccessToken } from './auth0Client/credentials';
import { USER_AUTH_IS_AUTHENTICATED_QUERY } from './documents';
import { logout } from './logout/logout';

/** Resolves the local GraphQL field `auth`. Reads the token and the organisation from storage each time. */
export const auth = async () => ({
  __typename: 'AuthState',
  token: (await secureGetItem(SecureStoreKey.UserToken)) || (await getCurrentAccessToken()) || null,
  groupId: await getItem(LocalStoreKey.GroupId),
});

export const authResolvers: LocalState.Resolvers = {
  Query: { auth },
  Mutation: {
    login: (_parent, _args, { client }) => {
      client.cache.writeQuery({
        query: USER_AUTH_IS_AUTHENTICATED_QUERY,
        data: { app: { __typename: 'AppState', authenticated: true } },
      });
      return true;
    },
    logout: (_parent, args: Parameters<typeof logout>[0]) => logout(args),
  },
};
