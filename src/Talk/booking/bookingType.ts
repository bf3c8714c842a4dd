import type { Practitioner } from '../gateway/records';

/** As analytics names them. */
export const BookingType = {
  /** Without a time: the practitioner suggests one by email. */
  BookingRequest: 'bookingRequest',
  DirectBooking: 'directBooking',
} as const;

export const canBookDirectly = ({ careUseAvailability, availability }: Practitioner) =>
  Boolean(careUseAvailability && availability?.hasAvailability);
