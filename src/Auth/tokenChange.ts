import { createSessionValueGetter } from '@/state/session';

const getChange = createSessionValueGetter(() => ({ waitUntilFinished: async () => {} }));

/**
 * Call this before a request that replaces the access token with a new one. `waitUntilFinished` must resolve when the
 * new token is stored or the request has failed.
 */
export const registerPendingTokenChange = (waitUntilFinished: () => Promise<void>) => {
  let end: Promise<void> | undefined;
  // Several refused requests may wait for the token change, including one that `waitUntilFinished` has sent itself.
  // They must share one call of `waitUntilFinished`.
  getChange().waitUntilFinished = () => (end ??= waitUntilFinished());
};

/** Resolves when the new access token is stored or when the request for it has failed. */
export const waitForTokenChange = () => getChange().waitUntilFinished();
