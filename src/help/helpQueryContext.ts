import type { ApolloRequestContext } from '@/state/sending/sendAndVerifySuccess';

/**
 * Options for all queries that fetch help contents: a long timeout and repeated requests, because a late phone number
 * is better than an error.
 */
export const helpQueryContext: ApolloRequestContext = { timeout: 30_000, resendIntervalMs: 5000 };
