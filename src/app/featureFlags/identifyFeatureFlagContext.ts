import { logException } from '@/app/logging';
import type { FlagClient, FlagContext } from '@/platform/contract';
import { device } from '@/platform/device';
import { keyValueStore } from '@/platform/keyValueStore';

/** Whom the flags are worked out for. */
export interface FeatureFlagContext {
  key: string;
  anonymous: boolean;
  [attribute: string]: FlagContext[string];
}

export const ANONYMOUS_USER_CONFIG: FeatureFlagContext = { anonymous: true, key: 'anonymous' };

export const FEATURE_FLAG_ASYNC_STORAGE_KEY = 'feature-flag-user-config';

const isTimeout = (error: unknown) => error instanceof Error && error.name === 'LaunchDarklyTimeoutError';

const switchContext = async (client: FlagClient, context: FeatureFlagContext) => {
  try {
    await client.identify({ ...context, kind: 'user', appVersionNumber: device.appVersion ?? '' });
  } catch (error) {
    if (!isTimeout(error)) logException(error);
  }
  await keyValueStore.set(FEATURE_FLAG_ASYNC_STORAGE_KEY, JSON.stringify(context));
};

let lastSwitch: Promise<unknown> = Promise.resolve();

/**
 * Switches to the context and keeps it for the next start, also when the service doesn't answer. Switches run in the order
 * in which they were asked for, or a slow first one would undo the second.
 */
export const identifyFeatureFlagContext = (client: FlagClient, context: FeatureFlagContext): Promise<void> => {
  const next = lastSwitch.then(() => switchContext(client, context));
  lastSwitch = next.catch(() => undefined);
  return next;
};
