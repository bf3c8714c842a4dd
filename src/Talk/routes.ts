import type { NavigatorScreenParams } from '@react-navigation/native';

import type { Practitioner, TimeSlot } from './gateway/records';

/** The screens of the Talk tab, with what each takes. */
export type TalkParamList = {
  Talk: undefined;
  BrowsePractitioners: undefined;
  PractitionerProfile: { practitionerId: string };
};

/** The screens of a booking. Each is given the practitioner with their free times and asks for nothing more. */
export type BookingParamList = {
  /** The country is the one that the person lives in. */
  PractitionerBookingDay: { practitioner: Practitioner; country?: string };
  /** Without a slot it sends the practitioner a request. */
  PractitionerBookingRequest: { practitioner: Practitioner; selectedSlot?: TimeSlot };
};

/** The screens above the tabs. */
export type TalkAppParamList = {
  TalkLocationAreas: undefined;
  TalkPractitionerFilters: undefined;
  PractitionerBookingNavigator: NavigatorScreenParams<BookingParamList>;
};
