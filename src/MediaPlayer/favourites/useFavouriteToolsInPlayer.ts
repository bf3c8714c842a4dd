import type { ApolloCache } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';

import { logException } from '@/app/logging';
import { Events, multiDestinationLogger } from '@/app/tracking/multiDestinationLogger';
import { device } from '@/platform/device';
import { watched } from '@/state';

import type { MediaTrackingProps } from '../trackingProps';
import { ADD_TOOL_TO_FAVOURITES, REMOVE_TOOL_FROM_FAVOURITES } from './documents';
import { addToFavouritesList, removeFromFavouritesList } from './favouritesList';

/** Until the service has answered. Of the tool itself nothing else changes: players and cards read the same one. */
const showAtOnce = (cache: ApolloCache, toolId: string, isFavourite: boolean) => {
  const layer = device.uuid();
  cache.batch({
    optimistic: layer,
    update(layered) {
      layered.modify({
        id: layered.identify({ __typename: 'Tool', id: toolId }),
        fields: { isFavourite: () => isFavourite },
      });
      if (isFavourite) addToFavouritesList(layered, toolId);
      else removeFromFavouritesList(layered, toolId);
    },
  });
  return () => cache.removeOptimistic(layer);
};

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

  const change = async (isFavourite: boolean, save: () => Promise<unknown>) => {
    const eventName = isFavourite ? Events.ContentFavourited : Events.ContentUnfavourited;
    void multiDestinationLogger({ eventName, properties });
    const undo = showAtOnce(client.cache, toolId, isFavourite);
    await save().catch(logException);
    undo();
  };

  return {
    onAddFavouritePress: () =>
      change(true, () =>
        client.mutate({
          mutation: ADD_TOOL_TO_FAVOURITES,
          variables,
          update: (cache) => addToFavouritesList(cache, toolId),
        }),
      ),
    onRemoveFavouritePress: () =>
      change(false, () =>
        client.mutate({
          mutation: REMOVE_TOOL_FROM_FAVOURITES,
          variables,
          update: (cache) => removeFromFavouritesList(cache, toolId),
          refetchQueries: watched('userFavouritesForFavouritesScreen'),
        }),
      ),
  };
};
