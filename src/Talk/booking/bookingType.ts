import type { Practitioner } from '../gateway/records';

/** Analytics values for the two ways to book a session. */
export const BookingType = {
  /** The user sends a request without a time slot, and the practitioner suggests a time by email. */
  BookingRequest: 'bookingRequest',
  DirectBooking: 'directBooking',
} as const;

export const canBookDirectly = ({ careUseAvailability, availability }: Practitioner) =>
  Boolean(careUseAvailability && availability?.hasAvailability);
