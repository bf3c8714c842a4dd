import { getServerErrors } from '@/state/errors';

import { Errors, getError } from '../Errors/errors';

export type OperationResult = { success: true; error?: undefined } | { success?: undefined; error: Errors };

/** Runs a mutation. A response without data counts as an error. Never rejects: the result contains the error. */
export const runMutation = async (run: () => Promise<{ data?: unknown }>): Promise<OperationResult> => {
  try {
    const { data } = await run();
    return data ? { success: true } : { error: Errors.ServerError };
  } catch (error) {
    return { error: getError(getServerErrors(error)[0]?.message) ?? Errors.ServerError };
  }
};
