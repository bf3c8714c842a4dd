/** When the app was started, in UTC. The first content of the day is asked for with it. */
export const userDateTimeISOFormat = new Date().toISOString();
