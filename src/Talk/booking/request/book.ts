import type { DefaultContext } from '@apollo/client';
import { isEqual } from 'date-fns/isEqual';

import { logException } from '@/app/logging';
import { track } from '@/app/tracking';
import { updateInteractionSession } from '@/app/tracking/serverside';
import { trackServerside } from '@/app/tracking/trackServerside';
import { gateway, getNew } from '@/state';

import { PRACTITIONER_REQUEST_MUTATION } from '../../gateway/practitionerDocuments';
import type { Practitioner, TimeSlot } from '../../gateway/records';
import { createTalkSender } from '../../hooks/createTalkSender';
import { refetchUpcoming } from '../../hooks/useUpcomingBookingsAndRequests';
import { BookingType } from '../bookingType';

export interface Booking {
  practitioner: Practitioner;
  /** Without one the practitioner is asked for a time. */
  selectedSlot?: TimeSlot;
  message: string;
  user: { email: string | null; firstName: string | null; lastName: string | null };
}

const reportToService = async (bookingType: string) => {
  await updateInteractionSession();
  await trackServerside({
    eventName: 'TALK_BOOKING_FLOW_COMPLETED',
    eventProperties: { bookingType },
    brazeProperties: { bookingType },
  });
};

const send = async (
  { practitioner, selectedSlot, message, user: { email, firstName, lastName } }: Booking,
  context: Pick<DefaultContext, 'timeout'>,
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

/** One for each form. */
export const createBookingSender = () =>
  createTalkSender({
    send,
    looksBefore: true,
    isDone: (now, { practitioner, selectedSlot }: Booking, before) => {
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
    },
  });

/** Rejects when the service refuses it. Once accepted it stays so, whatever becomes of the lists that should show it. */
export const book = async (booking: Booking, sendBooking: ReturnType<typeof createBookingSender>): Promise<void> => {
  await sendBooking(booking);
  const { practitioner, selectedSlot, message } = booking;
  const practitionerId = practitioner.id;
  const bookingType = selectedSlot ? BookingType.DirectBooking : BookingType.BookingRequest;
  track('talk-practitioner-confirm-booking-selected', { bookingType, practitionerId, hasMessage: message !== '' });
  void reportToService(bookingType);
  await refetchUpcoming().catch(logException);
};
