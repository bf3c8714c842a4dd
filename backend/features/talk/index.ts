import type { BackendFeature } from '../feature';
import { sessionAllowanceFeature } from './sessionAllowanceFeature';
import { practitionerSearchFeature } from './practitionerSearchFeature';
import { sessionBookingFeature } from './sessionBookingFeature';
import { talkWebPagesFeature } from './talkWebPagesFeature';

export const talkFeatures: BackendFeature[] = [
  sessionAllowanceFeature,
  practitionerSearchFeature,
  sessionBookingFeature,
  talkWebPagesFeature,
  {
    flags: {
      'talk-cancel-booking-not-within-24-hours': true,
      'talk-mobile-app-enable-outcome-measures-jan-24': true,
    },
  },
];
