import type { ApolloCache, ApolloClient, DefaultContext } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';

import { logException } from '@/app/logging';
import { Events, multiDestinationLogger } from '@/app/tracking/multiDestinationLogger';
import { device } from '@/platform/device';
import { createSender, watched } from '@/state';

import type { MediaTrackingProps } from '../trackingProps';
import { ADD_TOOL_TO_FAVOURITES, FAVOURITE_IDS_QUERY, REMOVE_TOOL_FROM_FAVOURITES } from './documents';
import { addToFavouritesList, removeFromFavouritesList } from './favouritesList';

/** Of the tool itself nothing else changes: players and cards read the same one. */
const show = (cache: ApolloCache, toolId: string, isFavourite: boolean) => {
  cache.modify({
    id: cache.identify({ __typename: 'Tool', id: toolId }),
    fields: { isFavourite: () => isFavourite },
  });
  if (isFavourite) addToFavouritesList(cache, toolId);
  else removeFromFavouritesList(cache, toolId);
};

/** Until the service has answered. */
const showAtOnce = (cache: ApolloCache, toolId: string, isFavourite: boolean) => {
  const layer = device.uuid();
  cache.batch({ optimistic: layer, update: (layered) => show(layered, toolId, isFavourite) });
  return () => cache.removeOptimistic(layer);
};

type Save = (context: Pick<DefaultContext, 'timeout'>) => Promise<unknown>;

const createFavouriteSender = (client: ApolloClient, toolId: string, isFavourite: boolean, save: Save) =>
  createSender({
    look: async () => {
      const { data } = await client.query({ query: FAVOURITE_IDS_QUERY, fetchPolicy: 'no-cache' });
      return data?.user?.favouriteTools?.edges?.map((edge) => edge?.node?.id) ?? [];
    },
    send: async (_nothing: void, context) => {
      await save(context);
      return true;
    },
    find: (ids) => ids.includes(toolId) === isFavourite || undefined,
  });

/** What the heart in a player does. It never fails outward: after a failure it shows what was. */
export const useFavouriteToolsInPlayer = ({
  toolId = '',
  contentSlug: toolSlug,
  exploreCategoryId,
  exploreCategorySlug,
  exploreCategoryPath,
}: MediaTrackingProps) => {
  const client = useApolloClient();
  const properties = { toolId, toolSlug, exploreCategoryId, exploreCategorySlug, exploreCategoryPath };
  const variables = { input: { toolId } };

  const change = async (isFavourite: boolean, save: Save) => {
    const eventName = isFavourite ? Events.ContentFavourited : Events.ContentUnfavourited;
    void multiDestinationLogger({ eventName, properties });
    const undo = showAtOnce(client.cache, toolId, isFavourite);
    try {
      await createFavouriteSender(client, toolId, isFavourite, save)();
      show(client.cache, toolId, isFavourite);
    } catch (error) {
      logException(error);
    }
    undo();
  };

  return {
    onAddFavouritePress: () =>
      change(true, (context) => client.mutate({ mutation: ADD_TOOL_TO_FAVOURITES, variables, context })),
    onRemoveFavouritePress: () =>
      change(false, (context) =>
        client.mutate({
          mutation: REMOVE_TOOL_FROM_FAVOURITES,
          variables,
          context,
          refetchQueries: watched('userFavouritesForFavouritesScreen'),
        }),
      ),
  };
};
