import type { BackendFeature } from '../feature';
import { sessionAllowance } from './sessionAllowance';
import { practitionerSearch } from './practitionerSearch';
import { sessionBooking } from './sessionBooking';
import { talkWebPages } from './talkWebPages';

export const talk: BackendFeature[] = [
  sessionAllowance,
  practitionerSearch,
  sessionBooking,
  talkWebPages,
  {
    flags: {
      'talk-cancel-booking-not-within-24-hours': true,
      'talk-mobile-app-enable-outcome-measures-jan-24': true,
    },
  },
];
