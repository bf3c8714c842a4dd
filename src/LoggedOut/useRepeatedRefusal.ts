import { useRef } from 'react';

import { getServiceErrors, getStatusCode } from '@/state/errors';

/** Whether the service said no, and didn't just fail on the way. */
export const isRefusal = (error: unknown) => getServiceErrors(error).length > 0 && (getStatusCode(error) ?? 0) < 500;

/**
 * Tells a refusal that follows an attempt without an answer: the service may have done the first time what it was told,
 * and only refuses to do it twice. Takes the error of each failed attempt, or none where the answer itself said no.
 */
export const useRepeatedRefusal = () => {
  const isUnanswered = useRef(false);

  return (error?: unknown): boolean => {
    if (!error || isRefusal(error)) return isUnanswered.current;
    isUnanswered.current = true;
    return false;
  };
};
