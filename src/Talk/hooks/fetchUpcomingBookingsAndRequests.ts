import { client, practitionerGateway } from '@/state';
import type { ApolloRequestContext } from '@/state/sending/sendAndVerifySuccess';

import { getConnectionNodes } from '../gateway/records';
import { UPCOMING_SESSIONS_AND_REQUESTS_QUERY } from '../gateway/sessionDocuments';
import { TALK_USER_ID_QUERY } from './userIdQuery';

/**
 * Doesn't update the cache. Otherwise the card of a cancelled session would disappear together with its open
 * cancellation dialog.
 */
export const fetchUpcomingBookingsAndRequests = async (context: ApolloRequestContext) => {
  const user = await client.query({ query: TALK_USER_ID_QUERY, context });
  const { data } = await practitionerGateway.query({
    query: UPCOMING_SESSIONS_AND_REQUESTS_QUERY,
    variables: {
      tevoliUserId: user.data?.user?.id ?? '',
      filter: { where: { endsAt: { moreThan: new Date().toISOString() } } },
    },
    fetchPolicy: 'no-cache',
    context,
  });
  // If a list is missing, the app can't tell whether a session or request still exists.
  if (!data?.tevoliEvents || !data.tevoliEventRequests)
    throw new Error('The response lacks the upcoming sessions or requests.');
  return { bookings: getConnectionNodes(data.tevoliEvents), requests: getConnectionNodes(data.tevoliEventRequests) };
};
