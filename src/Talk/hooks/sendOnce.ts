import { network } from '@/platform/network';
import { client, gateway, sendOrFind } from '@/state';

import { getNodes } from '../gateway/records';
import { TALK_EVENT_REQUESTS_QUERY, TALK_EVENTS_QUERY } from '../gateway/sessionDocuments';
import { USER_ID_FOR_TALK_QUERY } from './userIdQuery';

/** Past the cache, since Talk would begin anew with an answer that its screens see. */
const fetchUpcoming = async () => {
  // Or whoever waits would wait as long again.
  if (network.current().isConnected === false) throw new Error('There is no connection.');
  const { data } = await client.query({ query: USER_ID_FOR_TALK_QUERY });
  const variables = { first: 10, tevoliUserId: data?.user?.id ?? '' };
  const filter = { where: { endsAt: { moreThan: new Date().toISOString() } } };
  const [events, eventRequests] = await Promise.all([
    gateway.query({ query: TALK_EVENTS_QUERY, variables: { ...variables, filter }, fetchPolicy: 'no-cache' }),
    gateway.query({ query: TALK_EVENT_REQUESTS_QUERY, variables, fetchPolicy: 'no-cache' }),
  ]);
  const bookings = getNodes(events.data?.tevoliEvents);
  const requests = getNodes(eventRequests.data?.tevoliEventRequests);
  if (!bookings || !requests) throw new Error('The gateway has not said what is booked.');
  return { bookings, requests };
};

type Upcoming = Awaited<ReturnType<typeof fetchUpcoming>>;

/** Books or cancels. The gateway's lists tell whether it was done. */
export const sendOnce = async (
  send: () => Promise<unknown>,
  isDone: (upcoming: Upcoming) => boolean,
  wasTried = false,
) => {
  await sendOrFind({
    send: async () => {
      await send();
      return true;
    },
    find: async () => isDone(await fetchUpcoming()) || undefined,
    wasTried,
  });
};
