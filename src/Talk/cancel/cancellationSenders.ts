import type { VariablesOf } from 'gql.tada';

import { gateway, getNew } from '@/state';

import { CANCEL_EVENT_AS_GUEST_MUTATION, CANCEL_EVENT_REQUEST_MUTATION } from '../gateway/sessionDocuments';
import { createTalkSender } from '../hooks/createTalkSender';

export const createSessionCanceller = () =>
  createTalkSender({
    send: async (input: VariablesOf<typeof CANCEL_EVENT_AS_GUEST_MUTATION>['input'], context) => {
      const { data } = await gateway.mutate({
        mutation: CANCEL_EVENT_AS_GUEST_MUTATION,
        variables: { input },
        context,
      });
      return data?.cancelEvent;
    },
    isDone: ({ bookings }, { eventID }) => bookings.every(({ id }) => id !== eventID),
  });

export const createRequestCanceller = () =>
  createTalkSender({
    send: async (input: VariablesOf<typeof CANCEL_EVENT_REQUEST_MUTATION>['input'], context) => {
      const { data } = await gateway.mutate({ mutation: CANCEL_EVENT_REQUEST_MUTATION, variables: { input }, context });
      return data?.cancelEventRequest;
    },
    looksBefore: true,
    // One that is gone because it has become a session, now or before the first sending, isn't cancelled.
    isDone: (now, input, before) =>
      before.requests.some(({ id }) => id === input.id) &&
      now.requests.every(({ id }) => id !== input.id) &&
      getNew(now.bookings, before.bookings).length === 0,
  });
