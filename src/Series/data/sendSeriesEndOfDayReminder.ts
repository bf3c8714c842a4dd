import type { VariablesOf } from 'gql.tada';

import { client } from '@/state';

import { mutation } from './documents';

/**
 * Asks the server to send the user an email with a link to the course. Resolves with `false` instead of rejecting if
 * the request fails.
 */
export const sendSeriesEndOfDayReminder = async (variables: VariablesOf<typeof mutation>) => {
  try {
    const { data } = await client.mutate({ mutation, variables });
    return data?.sendSeriesEndOfDayReminder === true;
  } catch {
    return false;
  }
};
