import { useEffect, useState } from 'react';

/** How long the user can't leave a form after submitting it. Most responses arrive within this time. */
const MAX_BLOCK_MS = 3000;

/**
 * Returns `true` during the first seconds of a submission. Afterwards the user can leave the form, even if the request
 * is still running.
 */
export const useIsFormExitBlocked = (isSending: boolean): boolean => {
  const [isOver, setIsOver] = useState(false);
  useEffect(() => {
    if (!isSending) return undefined;
    const timer = setTimeout(() => setIsOver(true), MAX_BLOCK_MS);
    return () => {
      clearTimeout(timer);
      setIsOver(false);
    };
  }, [isSending]);
  return isSending && !isOver;
};
