import { useSyncExternalStore } from 'react';

import { appLife } from '@/platform/appLife';

const MINUTE = 60 * 1000;

const readMinute = () => MINUTE * Math.floor(Date.now() / MINUTE);

/** To the minute. What is drawn from a date would else stay as it was, also for whoever returns to the app days later. */
export const useNow = () => new Date(useSyncExternalStore(appLife.onChange, readMinute));
