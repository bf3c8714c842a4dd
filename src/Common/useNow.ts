import { useSyncExternalStore } from 'react';

import { appLife } from '@/platform/appLife';

const MINUTE = 60 * 1000;

// At its beginning, what has just happened would still be to come.
const readEndOfMinute = () => MINUTE * (Math.floor(Date.now() / MINUTE) + 1) - 1;

/** To the minute. What is drawn from a date would else stay as it was, also for whoever returns to the app days later. */
export const useNow = () => new Date(useSyncExternalStore(appLife.onChange, readEndOfMinute));
