import { memoizePerLoginSession } from '@/state/session';

const getChange = memoizePerLoginSession(() => ({ waitUntilFinished: async () => {} }));

/**
 * Call this before a request that replaces the access token with a new one. `waitForRequest` must resolve when the new
 * token is stored or the request has failed.
 */
export const registerPendingTokenChange = (waitForRequest: () => Promise<void>) => {
  let finished: Promise<void> | undefined;
  // `waitForRequest` may itself send requests with the old token. If the server refuses this token, the app calls
  // `waitUntilFinished` again. A second call of `waitForRequest` would then start an endless loop.
  getChange().waitUntilFinished = () => (finished ??= waitForRequest());
};

/** Resolves when the new access token is stored or when the request for it has failed. */
export const waitForTokenChange = () => getChange().waitUntilFinished();
