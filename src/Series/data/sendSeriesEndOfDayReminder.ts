import type { VariablesOf } from 'gql.tada';

import { withProps } from '@/app/withProps';
import { Errors } from '@/Services';
import { client } from '@/state';

import { mutation } from './documents';

/** Asks for a mail that leads back to the course. Never fails: whether it will come is in the result. */
export const sendSeriesEndOfDayReminder = async (
  variables: VariablesOf<typeof mutation>,
): Promise<{ success: boolean; error?: Errors }> => {
  try {
    const { data } = await client.mutate({ mutation, variables });
    return data ? { success: data.sendSeriesEndOfDayReminder === true } : { success: false, error: Errors.ServerError };
  } catch {
    return { success: false, error: Errors.ServerError };
  }
};

const added = { sendSeriesEndOfDayReminder };

export const withSendSeriesEndOfDayReminder = withProps(() => added);
