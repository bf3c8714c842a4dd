import type { LocalState } from '@apollo/client/local-state';

import { USER_AUTH_IS_AUTHENTICATED_QUERY } from './authenticationQueries';

export const localResolvers: LocalState.Resolvers = {
  Mutation: {
    login: (_parent, _args, { client }) => {
      client.cache.writeQuery({
        query: USER_AUTH_IS_AUTHENTICATED_QUERY,
        data: { app: { __typename: 'AppState', authenticated: true } },
      });
      return true;
    },
  },
};
