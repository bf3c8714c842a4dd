/** Time at which the app started, in UTC. The first requests for today's content send this time. */
export const userDateTimeISOFormat = new Date().toISOString();
