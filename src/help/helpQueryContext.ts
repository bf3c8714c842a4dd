/**
 * Options for all queries that fetch help contents: a long timeout and repeated requests, because a late phone number is
 * better than an error.
 */
export const helpQueryContext = { timeout: 30_000, repeatEvery: 5000 };
