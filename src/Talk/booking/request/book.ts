import { isEqual } from 'date-fns/isEqual';

import { logException } from '@/app/logging';
import { track } from '@/app/tracking';
import { updateInteractionSession } from '@/app/tracking/serverside';
import { trackServerside } from '@/app/tracking/trackServerside';
import { showToast } from '@/design/Toast';
import { i18n } from '@/localisation';
import { createListeners } from '@/platform/live';
import { createEntrySender, gateway, getNew } from '@/state';
import { createDrafts } from '@/state/drafts';
import type { SendingContext } from '@/state/sending/deliver';

import { PRACTITIONER_REQUEST_MUTATION } from '../../gateway/practitionerDocuments';
import type { Practitioner, TimeSlot } from '../../gateway/records';
import { fetchUpcoming } from '../../hooks/fetchUpcoming';
import { refetchUpcoming } from '../../hooks/useUpcomingBookingsAndRequests';
import { getLocalDateFormat } from '../../meeting/sessionTimes';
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
  return true;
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

const reportToService = async (bookingType: string) => {
  await updateInteractionSession();
  await trackServerside({
    eventName: 'TALK_BOOKING_FLOW_COMPLETED',
    eventProperties: { bookingType },
    brazeProperties: { bookingType },
  });
};

/** What wasn't sent yet, by the practitioner whom it's for. It outlives the form, until somebody is booked. */
export const getDrafts = createDrafts(() => new Map<string, string>());

const tellings = createListeners<void>();

export const onBookingTold = tellings.add;

/** For whoever isn't at its form any more. It names the time, since they may be choosing another by now. */
export const tellBooking = ({ selectedSlot }: BookingDetails) => {
  showToast({
    text: selectedSlot
      ? `${i18n.t('talk:booking_flow.button.booking_success')} ${getLocalDateFormat(selectedSlot.start)}`
      : i18n.t('talk:session.request_sent.title'),
  });
  tellings.tell();
};

/** Whatever is booked next, the last one is settled first: nobody means to have two. */
export const bookings = createEntrySender({
  look: (_booking: Booking, context) => fetchUpcoming(context),
  before: {
    look: fetchUpcoming,
    // Hardly anybody asks the same practitioner twice, so any request to them is taken for this one.
    guess: ({ bookings: booked }) => ({ bookings: booked, requests: [] }),
  },
  send,
  find: (now, booking, before) => isBooked(now, booking, before) || undefined,
  isSame: () => true,
  onRecorded(_isBooked, { practitioner, selectedSlot, message }) {
    getDrafts().clear();
    const bookingType = selectedSlot ? BookingType.DirectBooking : BookingType.BookingRequest;
    track('talk-practitioner-confirm-booking-selected', {
      bookingType,
      practitionerId: practitioner.id,
      hasMessage: message !== '',
    });
    void reportToService(bookingType);
    refetchUpcoming().catch(logException);
  },
  tellAfterAll: (_isBooked, booking) => tellBooking(booking),
});
