import type { DefaultContext } from '@apollo/client';

import { client, createSender, gateway } from '@/state';
import { RefusedError } from '@/state/errors';

import { getNodes } from '../gateway/records';
import { TALK_EVENT_REQUESTS_QUERY, TALK_EVENTS_QUERY } from '../gateway/sessionDocuments';
import { USER_ID_FOR_TALK_QUERY } from './userIdQuery';

/** Past the cache, or the card whose cancellation is under way would go before anybody was told how it went. */
const fetchUpcoming = async () => {
  const { data } = await client.query({ query: USER_ID_FOR_TALK_QUERY });
  const variables = { first: 10, tevoliUserId: data?.user?.id ?? '' };
  const filter = { where: { endsAt: { moreThan: new Date().toISOString() } } };
  const [events, eventRequests] = await Promise.all([
    gateway.query({ query: TALK_EVENTS_QUERY, variables: { ...variables, filter }, fetchPolicy: 'no-cache' }),
    gateway.query({ query: TALK_EVENT_REQUESTS_QUERY, variables, fetchPolicy: 'no-cache' }),
  ]);
  return {
    bookings: getNodes(events.data?.tevoliEvents),
    requests: getNodes(eventRequests.data?.tevoliEventRequests),
  };
};

type Upcoming = Awaited<ReturnType<typeof fetchUpcoming>>;

interface Change<Input> {
  /** Gives the gateway's answer, which is true when it did it. */
  send: (input: Input, context: Pick<DefaultContext, 'timeout'>) => Promise<boolean | null | undefined>;
  /** Whether the upcoming sessions and requests show that it was done. */
  isDone: (now: Upcoming, input: Input, before: Upcoming) => boolean;
  /** Where that takes those of before. */
  looksBefore?: boolean;
}

/** Books or cancels. */
export const createTalkSender = <Input>({ send, isDone, looksBefore = false }: Change<Input>) =>
  createSender({
    look: fetchUpcoming,
    lookBefore: looksBefore ? fetchUpcoming : undefined,
    send: async (input: Input, context) => {
      const answer = await send(input, context);
      if (answer === false) throw new RefusedError('The gateway has refused it.');
      if (!answer) throw new Error('The gateway has not said whether it did it.');
      return true;
    },
    find: (now, input, before) => isDone(now, input, before) || undefined,
  });
