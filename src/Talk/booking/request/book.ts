import { isEqual } from 'date-fns/isEqual';

import { logException } from '@/app/logging';
import { track } from '@/app/tracking';
import { updateInteractionSession } from '@/app/tracking/serverside';
import { trackServerside } from '@/app/tracking/trackServerside';
import { gateway } from '@/state';

import { PRACTITIONER_REQUEST_MUTATION } from '../../gateway/practitionerDocuments';
import type { Practitioner, TimeSlot } from '../../gateway/records';
import { sendOnce } from '../../hooks/sendOnce';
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

/** Rejects when the service refuses it. Once accepted it stays so, whatever becomes of the lists that should show it. */
export const book = async (
  { practitioner, selectedSlot, message, user }: Booking,
  wasTried: boolean,
): Promise<void> => {
  const { id: practitionerId, account, firstName, lastName } = practitioner;
  const input = {
    practitionerId,
    practitionerAccountId: account?.id,
    practitionerFirstName: firstName,
    practitionerLastName: lastName,
    email: user.email,
    firstName: user.firstName,
    lastName: user.lastName,
    message,
    ...selectedSlot,
    savePhone: false,
  };
  await sendOnce(
    () => gateway.mutate({ mutation: PRACTITIONER_REQUEST_MUTATION, variables: { input } }),
    ({ bookings, requests }) =>
      selectedSlot
        ? bookings.some(({ beginsAt }) => beginsAt && isEqual(beginsAt, selectedSlot.start))
        : requests.some(({ preferredPractitioner }) => preferredPractitioner?.id === practitionerId),
    wasTried,
  );

  const bookingType = selectedSlot ? BookingType.DirectBooking : BookingType.BookingRequest;
  track('talk-practitioner-confirm-booking-selected', { bookingType, practitionerId, hasMessage: message !== '' });
  void reportToService(bookingType);
  await refetchUpcoming().catch(logException);
};
