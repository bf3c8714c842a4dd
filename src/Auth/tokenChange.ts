import { memoizePerLoginSession } from '@/state/session';

const getChange = memoizePerLoginSession(() => ({ waitUntilFinished: async () => {} }));

/**
 * Call this before a request that replaces the access token with a new one. `waitUntilFinished` must resolve when the
 * new token is stored or the request has failed.
 */
export const registerPendingTokenChange = (waitUntilFinished: () => Promise<void>) => {
  let end: Promise<void> | undefined;
  // Calls `waitUntilFinished` only once. `waitUntilFinished` may itself send requests with the old token. If the server
  // refuses such a request, `waitForTokenChange` is called again. A second call of `waitUntilFinished` would then start
  // an endless loop.
  getChange().waitUntilFinished = () => (end ??= waitUntilFinished());
};

/** Resolves when the new access token is stored or when the request for it has failed. */
export const waitForTokenChange = () => getChange().waitUntilFinished();
