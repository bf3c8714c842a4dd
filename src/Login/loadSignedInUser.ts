import { logException } from '@/app/logging';
import { runWithRetries } from '@/state';

/**
 * Fetches the user who has just signed in, and retries until the request succeeds. Without retries, feature flags,
 * messaging and analytics would have no user until the next sign-in. Resolves with `undefined` after a logout. Never
 * rejects.
 */
export const loadSignedInUser = <Found>(logoutSignal: AbortSignal, fetchUser: () => Promise<Found>) =>
  new Promise<Found | undefined>((resolve) => {
    const cancel = runWithRetries(async () => resolve(await fetchUser()), logException);
    const stop = () => {
      cancel();
      resolve(undefined);
    };
    if (logoutSignal.aborted) stop();
    else logoutSignal.addEventListener('abort', stop);
  });
