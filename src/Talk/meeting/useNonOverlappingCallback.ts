import { useRef } from 'react';

/**
 * Returns a function that ignores calls while the previous call is pending. Disabling a button would be too late to
 * prevent a double press.
 */
export const useNonOverlappingCallback = <Args extends unknown[]>(action: (...args: Args) => Promise<void>) => {
  const isPending = useRef(false);

  return async (...args: Args) => {
    if (isPending.current) return;
    isPending.current = true;
    await action(...args).finally(() => {
      isPending.current = false;
    });
  };
};
