import type { Restart } from './contract';

/** Not needed: a browser's engine follows the time zone. */
export const restart: Restart = {
  noteTimeZone: () => undefined,
  isDue: () => false,
  begin: async () => undefined,
};
