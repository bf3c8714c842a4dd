import { ApolloLink } from '@apollo/client';
import { renderHook, waitFor } from '@testing-library/react-native';
import { Observable, type Subscriber } from 'rxjs';

import { client } from '@/state';
import { graphql } from '@/state/graphql';

import { USER_FAVOURITES_QUERY } from './documents';
import { useFavouriteToolsInPlayer } from './useFavouriteToolsInPlayer';

const PLAYED_TOOL = graphql(`
  query PlayedTool($slug: String!) {
    tool(slug: $slug) {
      id
      title
      isFavourite
      mediaSrc {
        value
      }
      categories {
        id
        slug
      }
    }
  }
`);

const rain = {
  __typename: 'Tool',
  id: 'rain',
  title: 'Evening rain',
  isFavourite: false,
  mediaSrc: { __typename: 'ToolAttributes', value: '/rain.mp3' },
  categories: [{ __typename: 'Category', id: 'sleep', slug: 'sleep' }],
};

const listed = (id: string, title: string) => ({
  __typename: 'Tool' as const,
  id,
  title,
  slug: id,
  summary: `About ${title}`,
  isFavourite: true,
  estimatedMins: 5,
  cloudinaryThumbnail: null,
  mediaType: { __typename: 'ToolAttributes' as const, value: 'audio' },
  mediaSrc: { __typename: 'ToolAttributes' as const, value: `/${id}.mp3` },
  mediaAsset: null,
  exploreCategory: null,
  downloadedMedia: null,
});

const maya = { __typename: 'User', id: 'maya', favouriteTools: { edges: [{ node: listed('bells', 'Bells') }] } };

/** What waits for its answer, by the names of the operations. */
const open = new Map<string | undefined, Subscriber<ApolloLink.Result>>();

/** What screens show, the changes that still wait for their answer included. */
const readTool = () => client.readQuery({ query: PLAYED_TOOL, variables: { slug: 'sleep/rain' } }, true)?.tool;
const readList = () =>
  client
    .readQuery({ query: USER_FAVOURITES_QUERY }, true)
    ?.user?.favouriteTools?.edges?.map((edge) => edge?.node?.title);

const openPlayer = () => renderHook(() => useFavouriteToolsInPlayer({ toolId: 'rain' })).result.current;

const waitForRequest = (operation: string) => waitFor(() => expect([...open.keys()]).toContain(operation));

const answer = async (operation: string, result: ApolloLink.Result) => {
  await waitForRequest(operation);
  const request = open.get(operation);
  open.delete(operation);
  request?.next(result);
  request?.complete();
};

const confirm = (operation: string, field: string, isFavourite: boolean) => {
  const tool = { ...listed('rain', 'Evening rain'), isFavourite, categories: [] };
  return answer(operation, { data: { [field]: { __typename: 'Payload', success: true, tool } } });
};
const confirmAdding = () => confirm('AddFullToolToFavourites', 'addToolToFavourites', true);
const confirmRemoval = () => confirm('RemoveFullToolFromFavourites', 'removeToolFromFavourites', false);

beforeEach(async () => {
  await client.clearStore();
  client.setLink(
    new ApolloLink(({ operationName }) => new Observable((observer) => void open.set(operationName, observer))),
  );
  client.writeQuery({ query: PLAYED_TOOL, variables: { slug: 'sleep/rain' }, data: { tool: rain } });
  client.writeQuery({
    query: USER_FAVOURITES_QUERY,
    data: { user: maya, getAssetToken: { assetToken: 'token' } },
  });
});

test('the heart turns at once, changes nothing else of what plays, and turns back when it could not be saved', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const pressed = openPlayer().onAddFavouritePress();
  expect(readTool()).toEqual({ ...rain, isFavourite: true });

  await answer('AddFullToolToFavourites', { errors: [{ message: 'Not today.' }] });
  await pressed;
  expect(readTool()).toEqual(rain);
  expect(readList()).toEqual(['Bells']);
});

test('the list gets a favourite first and once, and loses it before the service has answered', async () => {
  const { onAddFavouritePress, onRemoveFavouritePress } = openPlayer();
  for (let time = 0; time < 2; time++) {
    const added = onAddFavouritePress();
    await confirmAdding();
    await added;
    expect(readList()).toEqual(['Evening rain', 'Bells']);
  }

  const removed = onRemoveFavouritePress();
  expect(readList()).toEqual(['Bells']);
  await confirmRemoval();
  await removed;
  expect(readList()).toEqual(['Bells']);
});

test('of two quick presses the last one counts, and after a failure what the service has', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const { onAddFavouritePress, onRemoveFavouritePress } = openPlayer();
  void onAddFavouritePress();
  await waitForRequest('AddFullToolToFavourites');
  const removed = onRemoveFavouritePress();
  await confirmAdding();
  await waitForRequest('RemoveFullToolFromFavourites');
  expect(readTool()?.isFavourite).toBe(false);
  expect(readList()).toEqual(['Bells']);

  await answer('RemoveFullToolFromFavourites', { errors: [{ message: 'Not today.' }] });
  const user = { __typename: 'User', id: 'maya', favouriteTools: { edges: [{ node: { id: 'rain' } }] } };
  await answer('FavouriteIds', { data: { user } });
  await removed;
  expect(readTool()?.isFavourite).toBe(true);
  expect(readList()).toEqual(['Evening rain', 'Bells']);
});
