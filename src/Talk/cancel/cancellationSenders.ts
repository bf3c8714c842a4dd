import type { VariablesOf } from 'gql.tada';

import { createChangeSender, gateway } from '@/state';
import { expectDone } from '@/state/errors';

import { CANCEL_EVENT_AS_GUEST_MUTATION, CANCEL_EVENT_REQUEST_MUTATION } from '../gateway/sessionDocuments';
import { fetchUpcoming } from '../hooks/fetchUpcoming';

export const createSessionCanceller = () =>
  createChangeSender({
    send: async (input: VariablesOf<typeof CANCEL_EVENT_AS_GUEST_MUTATION>['input'], context) => {
      const { data } = await gateway.mutate({
        mutation: CANCEL_EVENT_AS_GUEST_MUTATION,
        variables: { input },
        context,
      });
      return expectDone(data?.cancelEvent);
    },
    look: (_input, context) => fetchUpcoming(context),
    find: ({ bookings }, { eventID }) => bookings.every(({ id }) => id !== eventID) || undefined,
    isSame: () => true,
  });

export const createRequestCanceller = () =>
  createChangeSender({
    send: async (input: VariablesOf<typeof CANCEL_EVENT_REQUEST_MUTATION>['input'], context) => {
      const { data } = await gateway.mutate({ mutation: CANCEL_EVENT_REQUEST_MUTATION, variables: { input }, context });
      return expectDone(data?.cancelEventRequest);
    },
    look: (_input, context) => fetchUpcoming(context),
    // Requests show only where nothing is booked. One that is gone beside a booking has become that.
    find: ({ bookings, requests }, input) =>
      (bookings.length === 0 && requests.every(({ id }) => id !== input.id)) || undefined,
    isSame: () => true,
  });
