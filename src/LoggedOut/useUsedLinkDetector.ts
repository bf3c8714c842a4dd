import { useRef } from 'react';

import { getServerErrors, getStatusCode } from '@/state/errors';

/** Returns whether the server refused a request. Network errors and internal server errors don't count. */
export const isRequestRefused = (error: unknown) =>
  getServerErrors(error).length > 0 && (getStatusCode(error) ?? 0) < 500;

/**
 * Returns a function for links that work only once. Call it after each failed request with such a link. It returns
 * `true` if the link has probably failed because an earlier request already used it, but the response to that request
 * was lost.
 */
export const useUsedLinkDetector = () => {
  const hasLostResponse = useRef(false);

  return (error?: unknown): boolean => {
    // `error` is missing if the server did respond, but with a result that reports a failure.
    const isRefused = !error || isRequestRefused(error);
    if (isRefused) return hasLostResponse.current;
    hasLostResponse.current = true;
    return false;
  };
};
