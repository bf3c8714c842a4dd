/** Over plain http a browser has none. */
const locks: LockManager | undefined = typeof document === 'undefined' ? undefined : navigator.locks;

/**
 * For a start: clears up unless another window is open, which may be in the middle of something. A browser's windows share
 * what is stored; a phone has one.
 */
export const ifAlone = async (clearUp: () => Promise<void>): Promise<void> => {
  if (!locks) return clearUp();
  await locks.request('open', { ifAvailable: true }, (lock) => lock && clearUp());
  // Held until this window closes.
  void locks.request('open', { mode: 'shared' }, () => new Promise(() => undefined));
};
