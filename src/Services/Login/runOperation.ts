import { getServiceErrors } from '@/state/errors';

import { Errors, getError } from '../Errors/errors';

export type Outcome = { success: true; error?: undefined } | { success?: undefined; error: Errors };

/** Any data is success, whatever its value. Never fails: what went wrong is in the result. */
export const runOperation = async (run: () => Promise<{ data?: unknown }>): Promise<Outcome> => {
  try {
    const { data } = await run();
    return data ? { success: true } : { error: Errors.ServerError };
  } catch (error) {
    return { error: getError(getServiceErrors(error)[0]?.message) ?? Errors.ServerError };
  }
};
