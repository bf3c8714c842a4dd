import { logException } from '@/app/logging';
import { appLife } from '@/platform/appLife';
import { network } from '@/platform/network';

/** The app comes back to the front, or its connection does. */
const waitForChance = (session: AbortSignal) =>
  new Promise<void>((resolve) => {
    const goOn = () => {
      stops.forEach((stop) => stop());
      resolve();
    };
    const stops = [
      appLife.onChange((life) => life === 'active' && goOn()),
      network.onChange(({ isConnected }) => isConnected && goOn()),
      () => session.removeEventListener('abort', goOn),
    ];
    session.addEventListener('abort', goOn);
  });

/**
 * Asks the service who has just signed in, and again until it tells: flags, messaging and analytics would know nobody before
 * the next sign-in. Gives nothing once the person has left. Never fails.
 */
export const findNewcomer = async <Found>(
  session: AbortSignal,
  find: () => Promise<Found>,
): Promise<Found | undefined> => {
  for (let isReported = false; !session.aborted; isReported = true) {
    try {
      const found = await find();
      if (!session.aborted) return found;
    } catch (error) {
      if (session.aborted) break;
      if (!isReported) logException(error);
      await waitForChance(session);
    }
  }
  return undefined;
};
