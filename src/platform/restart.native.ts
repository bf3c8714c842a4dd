import { reloadAppAsync } from 'expo';
import { TextInput } from 'react-native';

import type { Restart } from './contract';
import { device } from './device';
import { handOver } from './handover';
import { links } from './links';

const MONTH = 30 * 24 * 60 * 60 * 1000;

let firstZone: string | undefined;

/** What clocks show there then and in the months after: some zones differ for a part of the year. */
const readClock = (timeZone: string, now: number) => {
  const { format } = new Intl.DateTimeFormat('en', { timeZone, day: 'numeric', hour: 'numeric', minute: 'numeric' });
  return Array.from({ length: 12 }, (_, month) => format(now + month * MONTH)).join();
};

const isElsewhere = () => {
  const zone = device.timeZone();
  if (!firstZone || zone === firstZone) return false;
  const now = Date.now();
  try {
    return readClock(zone, now) !== readClock(firstZone, now);
  } catch {
    // The engine doesn't know the name of each.
    return true;
  }
};

export const restart: Restart = {
  noteTimeZone() {
    firstZone = device.timeZone();
  },
  isDue: () => !links.isPageOpen() && !TextInput.State.currentlyFocusedInput() && isElsewhere(),
  async begin(link) {
    await handOver(link);
    await reloadAppAsync('The phone is in another time zone.');
  },
};
