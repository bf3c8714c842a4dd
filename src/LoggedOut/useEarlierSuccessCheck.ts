import { useRef } from 'react';

import { getServerErrors, getStatusCode } from '@/state/errors';

/** Returns whether the server refused a request. Network errors and internal server errors don't count. */
export const isRequestRefused = (error: unknown) =>
  getServerErrors(error).length > 0 && (getStatusCode(error) ?? 0) < 500;

/**
 * Returns a function for requests that can succeed only once, because they use up the link that the user followed. Call
 * it after each failed request. It returns `true` if an earlier request was probably successful but its response was
 * lost.
 */
export const useEarlierSuccessCheck = () => {
  const hasLostResponse = useRef(false);

  return (latestError?: unknown): boolean => {
    // `latestError` is missing if the server did respond, but with a result that reports a failure.
    const isRefused = !latestError || isRequestRefused(latestError);
    if (isRefused) return hasLostResponse.current;
    hasLostResponse.current = true;
    return false;
  };
};
