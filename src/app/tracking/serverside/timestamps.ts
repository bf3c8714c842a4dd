/** The form in which the service takes the time of an event: UTC, with six digits after the point. */
export const getSentAtTimestamp = (date = new Date()): string =>
  date.toISOString().replace('T', ' ').replace('Z', '000');

/** In minutes, counted as UTC minus local time. */
export const getTimezoneOffset = (): number => new Date().getTimezoneOffset();
