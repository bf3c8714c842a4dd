import { useRef } from 'react';

import { getServerErrors, getStatusCode } from '@/state/errors';

/** Returns whether the server refused a request. Network errors and internal server errors don't count. */
export const isRequestRefused = (error: unknown) =>
  getServerErrors(error).length > 0 && (getStatusCode(error) ?? 0) < 500;

/**
 * For links that work only once. If the response to a request is lost, the server may have accepted the link, and then
 * refuses it in the next request. Call the returned function after each failed request. It returns `true` if the server
 * refuses a link that it may have accepted before.
 */
export const useConsumedLinkDetector = () => {
  const hasLostResponse = useRef(false);

  return (error?: unknown): boolean => {
    // Without an `error`, the server's response itself reported the failure.
    const isRefused = !error || isRequestRefused(error);
    if (isRefused) return hasLostResponse.current;
    hasLostResponse.current = true;
    return false;
  };
};
