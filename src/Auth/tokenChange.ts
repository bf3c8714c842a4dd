import { createSessionValueGetter } from '@/state/session';

const getChange = createSessionValueGetter(() => ({ waitForOutcome: async () => {} }));

/**
 * Call this before a request that replaces the access token with a new one. `waitForOutcome` must resolve when the new
 * token is stored or the request has failed.
 */
export const registerTokenChange = (waitForOutcome: () => Promise<void>) => {
  let outcome: Promise<void> | undefined;
  // `waitForOutcome` may send requests itself. If the server refuses one of them, the app calls `waitForTokenChange`
  // again. This second call must not start `waitForOutcome` again.
  getChange().waitForOutcome = () => (outcome ??= waitForOutcome());
};

/** Resolves when the new access token is stored or when the request for it has failed. */
export const waitForTokenChange = () => getChange().waitForOutcome();
