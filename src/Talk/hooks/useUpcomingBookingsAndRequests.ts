import { useQuery } from '@apollo/client/react';

import { client, useGatewayQuery, watched } from '@/state';

import { getNodes } from '../gateway/records';
import { TALK_EVENT_REQUESTS_QUERY, TALK_EVENTS_QUERY } from '../gateway/sessionDocuments';
import { USER_ID_FOR_TALK_QUERY } from './userIdQuery';
import { useToday } from './useToday';

interface Options {
  /** The home asks for more than the navigator, and so has lists of its own in the cache. */
  limit?: number;
  /** A practitioner whose sessions are left out. */
  otherThan?: string;
  /** Whether a refetch counts as loading. */
  notifyOnNetworkStatusChange?: boolean;
}

/**
 * The sessions that haven't ended and the requests that wait for an answer. Either list is undefined until the gateway has
 * said what is in it.
 */
export const useUpcomingBookingsAndRequests = ({
  limit = 1,
  otherThan,
  notifyOnNetworkStatusChange = true,
}: Options = {}) => {
  const today = useToday();
  const user = useQuery(USER_ID_FOR_TALK_QUERY);
  const tevoliUserId = user.data?.user?.id ?? '';
  const options = { errorPolicy: 'all', notifyOnNetworkStatusChange, skip: !tevoliUserId } as const;

  const events = useGatewayQuery(TALK_EVENTS_QUERY, {
    ...options,
    variables: {
      first: limit,
      tevoliUserId,
      filter: {
        where: { endsAt: { moreThan: today.toISOString() }, ...(otherThan && { userId: { notEqualTo: otherThan } }) },
      },
    },
  });
  const eventRequests = useGatewayQuery(TALK_EVENT_REQUESTS_QUERY, {
    ...options,
    variables: { first: limit, tevoliUserId },
  });

  // A refetch that finds no connection takes the data away.
  const bookings = getNodes((events.data ?? events.previousData)?.tevoliEvents);
  const requests = getNodes((eventRequests.data ?? eventRequests.previousData)?.tevoliEventRequests);

  return {
    userId: user.data?.user?.id,
    bookings,
    requests,
    hasBookingOrRequest: Boolean(bookings?.length || requests?.length),
    loading: user.loading || events.loading || eventRequests.loading,
    refetch: () => Promise.all([events.refetch(), eventRequests.refetch()]),
  };
};

/** Everywhere at once. Talk begins anew with what comes. */
export const refetchUpcoming = () =>
  client.refetchQueries({
    include: watched('userQueryForTalkUpcomingBookingsAndRequests', 'talkEventsQuery', 'talkEventRequestsQuery')(),
  });
