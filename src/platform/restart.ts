import type { RestartAfterTimeZoneChange } from './contract';

/** Not needed: browsers update the time zone without a restart. */
export const restart: RestartAfterTimeZoneChange = {
  saveInitialTimeZone: () => undefined,
  isRestartNeeded: () => false,
  restartApp: async () => undefined,
};
