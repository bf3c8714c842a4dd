import { isEqual } from 'date-fns/isEqual';

import { logException } from '@/app/logging';
import { track } from '@/app/tracking';
import { updateInteractionSession } from '@/app/tracking/serverside';
import { trackServerside } from '@/app/tracking/trackServerside';
import { createEntrySender, gateway, getNew } from '@/state';
import type { IsWaitedFor, SendingContext } from '@/state/sending/answerInTime';

import { PRACTITIONER_REQUEST_MUTATION } from '../../gateway/practitionerDocuments';
import type { Practitioner, TimeSlot } from '../../gateway/records';
import { fetchUpcoming } from '../../hooks/fetchUpcoming';
import { refetchUpcoming } from '../../hooks/useUpcomingBookingsAndRequests';
import { BookingType } from '../bookingType';

export interface BookingDetails {
  practitioner: Practitioner;
  /** Without one the practitioner is asked for a time. */
  selectedSlot?: TimeSlot;
  user: { id: string; email: string | null; firstName: string | null; lastName: string | null };
}

interface Booking extends BookingDetails {
  message: string;
}

const send = async (
  { practitioner, selectedSlot, message, user: { email, firstName, lastName } }: Booking,
  context: SendingContext,
) => {
  const input = {
    practitionerId: practitioner.id,
    practitionerAccountId: practitioner.account?.id,
    practitionerFirstName: practitioner.firstName,
    practitionerLastName: practitioner.lastName,
    email,
    firstName,
    lastName,
    message,
    ...selectedSlot,
    savePhone: false,
  };
  await gateway.mutate({ mutation: PRACTITIONER_REQUEST_MUTATION, variables: { input }, context });
  return message;
};

type Upcoming = Awaited<ReturnType<typeof fetchUpcoming>>;

const isBooked = (now: Upcoming, { practitioner, selectedSlot }: Booking, before: Upcoming) => {
  const isTheirs = (person: { id: string } | null) => person?.id === practitioner.id;
  // A time that could be chosen was nobody's.
  if (selectedSlot)
    return now.bookings.some(
      ({ userProfile, beginsAt }) =>
        isTheirs(userProfile) && beginsAt !== null && isEqual(beginsAt, selectedSlot.start),
    );
  return (
    getNew(now.requests, before.requests).some(({ preferredPractitioner }) => isTheirs(preferredPractitioner)) ||
    // It may have a time already.
    getNew(now.bookings, before.bookings).some(({ userProfile }) => isTheirs(userProfile))
  );
};

const createBookingSender = ({ selectedSlot }: BookingDetails, onRecorded: (message: string) => void) =>
  createEntrySender({
    look: (_booking: Booking, context) => fetchUpcoming(context),
    lookBefore: selectedSlot ? undefined : fetchUpcoming,
    // Hardly anybody asks the same practitioner twice, so any request to them is taken for this one.
    getEarlier: ({ bookings }) => ({ bookings, requests: [] }),
    send,
    find: (now, booking, before) => (isBooked(now, booking, before) ? booking.message : undefined),
    onRecorded,
  });

const reportToService = async (bookingType: string) => {
  await updateInteractionSession();
  await trackServerside({
    eventName: 'TALK_BOOKING_FLOW_COMPLETED',
    eventProperties: { bookingType },
    brazeProperties: { bookingType },
  });
};

/** How long a booking may be under way, with the wait for an earlier one. In milliseconds. */
const LONGEST_WAY = 90_000;

/** What may be under way, by what is booked. Whoever has left the form and opens it anew goes on with the same booking. */
const underWay = new Map<string, { send: ReturnType<typeof createBookingSender>; until: number }>();

/**
 * For one form. What it gives books, and says which message the practitioner has got: one that was sent earlier may have
 * arrived. It rejects unless they have been booked.
 */
export const prepareBooking = (details: BookingDetails) => {
  const { practitioner, selectedSlot, user } = details;
  const key = [user.id, practitioner.id, selectedSlot?.start].join();

  const onRecorded = (message: string) => {
    underWay.delete(key);
    const bookingType = selectedSlot ? BookingType.DirectBooking : BookingType.BookingRequest;
    track('talk-practitioner-confirm-booking-selected', {
      bookingType,
      practitionerId: practitioner.id,
      hasMessage: message !== '',
    });
    void reportToService(bookingType);
    refetchUpcoming().catch(logException);
  };

  const earlier = underWay.get(key);
  const send = earlier && Date.now() < earlier.until ? earlier.send : createBookingSender(details, onRecorded);

  return (message: string, isWaitedFor?: IsWaitedFor): Promise<string> => {
    underWay.set(key, { send, until: Date.now() + LONGEST_WAY });
    return send({ ...details, message }, isWaitedFor);
  };
};
