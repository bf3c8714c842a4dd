const DAY = 24 * 60 * 60 * 1000;

/** Counts the days, which turn at midnight UTC. */
export const getDay = (dateTime: string) => Math.floor(Date.parse(dateTime) / DAY);
