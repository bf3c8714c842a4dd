import type { VariablesOf } from 'gql.tada';

import { logException } from '@/app/logging';
import { showToast } from '@/design/Toast';
import { i18n } from '@/localisation';
import { createChangeSender, gateway } from '@/state';
import { expectDone } from '@/state/errors';

import { CANCEL_EVENT_AS_GUEST_MUTATION, CANCEL_EVENT_REQUEST_MUTATION } from '../gateway/sessionDocuments';
import { fetchUpcoming } from '../hooks/fetchUpcoming';
import { forgetUpcoming, refetchUpcoming } from '../hooks/useUpcomingBookingsAndRequests';

const takeOffScreens = (id: string) => {
  forgetUpcoming(id);
  refetchUpcoming().catch(logException);
};

export const cancelSession = createChangeSender({
  send: async (input: VariablesOf<typeof CANCEL_EVENT_AS_GUEST_MUTATION>['input'], context) => {
    const { data } = await gateway.mutate({ mutation: CANCEL_EVENT_AS_GUEST_MUTATION, variables: { input }, context });
    return expectDone(data?.cancelEvent);
  },
  look: (_input, context) => fetchUpcoming(context),
  getId: ({ eventID }) => eventID,
  find: ({ bookings }, { eventID }) => bookings.every(({ id }) => id !== eventID) || undefined,
  isSame: () => true,
  onDone: (_isDone, { eventID }) => takeOffScreens(eventID),
  tellAfterAll: () => showToast({ text: i18n.t('talk:session.cancel_session.toast.cancel') }),
});

export const cancelRequest = createChangeSender({
  send: async (input: VariablesOf<typeof CANCEL_EVENT_REQUEST_MUTATION>['input'], context) => {
    const { data } = await gateway.mutate({ mutation: CANCEL_EVENT_REQUEST_MUTATION, variables: { input }, context });
    return expectDone(data?.cancelEventRequest);
  },
  look: (_input, context) => fetchUpcoming(context),
  getId: ({ id }) => id,
  // Requests show only where nothing is booked. One that is gone beside a booking has become that.
  find: ({ bookings, requests }, input) =>
    (bookings.length === 0 && requests.every(({ id }) => id !== input.id)) || undefined,
  isSame: () => true,
  onDone: (_isDone, { id }) => takeOffScreens(id),
  tellAfterAll: () => showToast({ text: i18n.t('talk:session.cancel_session_request.toast.cancel') }),
});
