/** `undefined` over plain http, where browsers have no locks. */
const locks: LockManager | undefined = typeof document === 'undefined' ? undefined : navigator.locks;

/**
 * Runs `removeUnusedData` at the start of the app, unless another browser window is open. That window may be using the
 * data that `removeUnusedData` removes.
 */
export const runIfOnlyBrowserWindow = async (removeUnusedData: () => Promise<void>): Promise<void> => {
  if (!locks) return removeUnusedData();
  await locks.request('open', { ifAvailable: true }, (lock) => lock && removeUnusedData());
  // Holds a shared lock until this window closes, so that other windows know about it.
  void locks.request('open', { mode: 'shared' }, () => new Promise(() => undefined));
};
