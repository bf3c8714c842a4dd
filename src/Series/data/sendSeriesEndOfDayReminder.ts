import type { VariablesOf } from 'gql.tada';

import { client } from '@/state';

import { mutation } from './documents';

/** Asks for a mail that leads back to the course, and says whether it will come. Never fails. */
export const sendSeriesEndOfDayReminder = async (variables: VariablesOf<typeof mutation>) => {
  try {
    const { data } = await client.mutate({ mutation, variables });
    return data?.sendSeriesEndOfDayReminder === true;
  } catch {
    return false;
  }
};
