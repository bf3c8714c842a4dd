import type { Feature } from '../feature';
import { allowance } from './allowance';
import { browsing } from './browsing';
import { sessions } from './sessions';
import { webPages } from './webPages';

export const talk: Feature[] = [
  allowance,
  browsing,
  sessions,
  webPages,
  {
    flags: {
      'talk-cancel-booking-not-within-24-hours': true,
      'talk-mobile-app-enable-outcome-measures-jan-24': true,
    },
  },
];
