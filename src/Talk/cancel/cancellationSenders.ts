import { CombinedGraphQLErrors } from '@apollo/client/errors';
import type { VariablesOf } from 'gql.tada';

import { logException } from '@/app/logging';
import { showToast } from '@/design/Toast';
import { i18n } from '@/localisation';
import { createChangeSender, gateway } from '@/state';
import { expectDone, isRefused, RefusedError } from '@/state/errors';
import { LOOKING } from '@/state/sending/deliver';

import { CANCEL_EVENT_AS_GUEST_MUTATION, CANCEL_EVENT_REQUEST_MUTATION } from '../gateway/sessionDocuments';
import { fetchUpcoming } from '../hooks/fetchUpcoming';
import { forgetUpcoming, refetchUpcoming } from '../hooks/useUpcomingBookingsAndRequests';

type Upcoming = Awaited<ReturnType<typeof fetchUpcoming>>;

export const isTooLate = (error: unknown) =>
  CombinedGraphQLErrors.is(error) &&
  error.errors.some(({ extensions }) => extensions?.code === 'CANCEL_EVENT_WITHIN_24_HOURS_ERROR');

/** The request can't be cancelled any more, since the practitioner has made a session of it. */
export class AcceptedError extends RefusedError {}

/** The service refuses to cancel what another device has cancelled before. */
const unlessGone = async (cancellation: Promise<true>, isGone: (now: Upcoming) => boolean): Promise<true> => {
  try {
    return await cancellation;
  } catch (error) {
    // A session that has ended isn't upcoming either.
    const mayBeGone = isRefused(error) && !isTooLate(error);
    const now = mayBeGone ? await fetchUpcoming(LOOKING).catch(() => undefined) : undefined;
    if (now && isGone(now)) return true;
    throw error;
  }
};

const takeOffScreens = (id: string) => {
  forgetUpcoming(id);
  refetchUpcoming().catch(logException);
};

const isSessionGone = ({ bookings }: Upcoming, sessionId: string) => bookings.every(({ id }) => id !== sessionId);

export const sessionCancellations = createChangeSender({
  send: (input: VariablesOf<typeof CANCEL_EVENT_AS_GUEST_MUTATION>['input'], context) =>
    unlessGone(
      gateway
        .mutate({ mutation: CANCEL_EVENT_AS_GUEST_MUTATION, variables: { input }, context })
        .then(({ data }) => expectDone(data?.cancelEvent)),
      (now) => isSessionGone(now, input.eventID),
    ),
  look: (_input, context) => fetchUpcoming(context),
  getId: ({ eventID }) => eventID,
  find: (now, { eventID }) => isSessionGone(now, eventID) || undefined,
  isSame: () => true,
  onDone: (_isDone, { eventID }) => takeOffScreens(eventID),
  tellAfterAll: () => showToast({ text: i18n.t('talk:session.cancel_session.toast.cancel') }),
});

const isRequestGone = ({ requests }: Upcoming, requestId: string) => requests.every(({ id }) => id !== requestId);

export const requestCancellations = createChangeSender({
  send: (input: VariablesOf<typeof CANCEL_EVENT_REQUEST_MUTATION>['input'], context) =>
    unlessGone(
      gateway
        .mutate({ mutation: CANCEL_EVENT_REQUEST_MUTATION, variables: { input }, context })
        .then(({ data }) => expectDone(data?.cancelEventRequest)),
      (now) => {
        const isGone = isRequestGone(now, input.id);
        if (isGone && now.bookings.length > 0) throw new AcceptedError('The request has become a session.');
        return isGone;
      },
    ),
  look: (_input, context) => fetchUpcoming(context),
  getId: ({ id }) => id,
  // Requests show only where nothing is booked. One that is gone beside a booking has become that.
  find: (now, { id }) => (now.bookings.length === 0 && isRequestGone(now, id)) || undefined,
  isSame: () => true,
  onDone: (_isDone, { id }) => takeOffScreens(id),
  tellAfterAll: () => showToast({ text: i18n.t('talk:session.cancel_session_request.toast.cancel') }),
});
