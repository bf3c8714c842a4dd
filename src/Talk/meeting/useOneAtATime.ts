import { useRef } from 'react';

/** Passes over a press while the one before it still works. A disabled button comes too late for two quick ones. */
export const useOneAtATime = <Args extends unknown[]>(work: (...args: Args) => Promise<void>) => {
  const isWorking = useRef(false);

  return async (...args: Args) => {
    if (isWorking.current) return;
    isWorking.current = true;
    await work(...args).finally(() => {
      isWorking.current = false;
    });
  };
};
