import type { Practitioner } from '../gateway/records';

/** Analytics values for the two ways to book a session. */
export const BookingType = {
  /** The user sends a request without a time slot, and the practitioner suggests a time by email. */
  BookingRequest: 'bookingRequest',
  DirectBooking: 'directBooking',
} as const;

/** `careUseAvailability` is the service's name for whether the practitioner accepts direct bookings. */
export const canBookDirectly = (practitioner: Practitioner) =>
  Boolean(practitioner.careUseAvailability && practitioner.availability?.hasAvailability);
