import type { TimeZoneRestart } from './contract';

/** Not needed: browsers update the time zone without a restart. */
export const restart: TimeZoneRestart = {
  saveInitialTimeZone: () => undefined,
  isRestartNeeded: () => false,
  restartApp: async () => undefined,
};
