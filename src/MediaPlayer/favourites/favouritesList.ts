import type { ApolloCache } from '@apollo/client';
import type { ResultOf } from 'gql.tada';

import { FAVOURITE_TOOL, USER_FAVOURITES_QUERY } from './documents';

type FavouriteTool = ResultOf<typeof FAVOURITE_TOOL>;

/** Changes the cached list. One that was never loaded stays away, since the service has it whole. */
const updateList = (cache: ApolloCache, toolId: string, first: readonly FavouriteTool[]) => {
  cache.updateQuery({ query: USER_FAVOURITES_QUERY }, (data) => {
    if (!data?.user) return data;
    const others = data.user.favouriteTools?.edges?.filter((edge) => edge?.node?.id !== toolId) ?? [];
    const edges = [...first.map((node) => ({ node })), ...others];
    return { ...data, user: { ...data.user, favouriteTools: { ...data.user.favouriteTools, edges } } };
  });
};

/** Puts a tool first, as the cache knows it. */
export const addToFavouritesList = (cache: ApolloCache, toolId: string) => {
  const id = cache.identify({ __typename: 'Tool', id: toolId });
  const tool = cache.readFragment({ fragment: FAVOURITE_TOOL, fragmentName: 'FavouriteTool', id });
  if (tool) updateList(cache, toolId, [tool]);
};

export const removeFromFavouritesList = (cache: ApolloCache, toolId: string) => updateList(cache, toolId, []);
