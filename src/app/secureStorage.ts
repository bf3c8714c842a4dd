import { getItem, removeItem } from '@/app/localstorage';
import { logException } from '@/app/logging';
import { secureStore } from '@/platform/secureStore';

export const SecureStoreKey = {
  UserToken: 'token',
} as const;

export type SecureStoreKey = (typeof SecureStoreKey)[keyof typeof SecureStoreKey];

const report = (operation: string, key: SecureStoreKey) => (error: unknown) =>
  logException(error, { tags: { operation, key } });

/** What the store couldn't keep. A phone's may be broken for good, and people use the app all the same. */
const unstored = new Map<SecureStoreKey, string>();

/** In milliseconds. A store that fails for longer passes for an empty one, or nobody would get out of a broken one. */
const PATIENCE = 30_000;
let failing: { since: number; last: number } | undefined;

/** In milliseconds. After these a failed write is tried again. */
const PAUSES = [200, 1000];

/** Fails with the store, which may answer next time. */
export const secureReadItem = async (key: SecureStoreKey): Promise<string | null> => {
  const value = unstored.get(key);
  if (value !== undefined) return value;
  try {
    const stored = await secureStore.get(key);
    failing = undefined;
    return stored;
  } catch (error) {
    const now = Date.now();
    // Nobody may have asked for long, and then this is another failure.
    const since = failing && now < failing.last + PATIENCE ? failing.since : now;
    failing = { since, last: now };
    if (now < since + PATIENCE) throw error;
    return null;
  }
};

/** A failed read looks like an empty store. */
export const secureGetItem = (key: SecureStoreKey): Promise<string | null> =>
  secureReadItem(key).catch((error: unknown) => {
    report('secure-storage-get-item-async', key)(error);
    return null;
  });

const write = async (key: SecureStoreKey, value: string, [pause, ...pauses]: readonly number[]): Promise<void> => {
  try {
    await secureStore.set(key, value);
    if ((await secureStore.get(key)) !== value) throw new Error('The store gives back something else.');
  } catch (error) {
    if (pause === undefined) throw error;
    await new Promise((resolve) => setTimeout(resolve, pause));
    await write(key, value, pauses);
  }
};

/** Says whether it outlasts the app. If not, it can be read until then. */
export const secureSetItem = async (key: SecureStoreKey, value: string): Promise<boolean> => {
  try {
    await write(key, value, PAUSES);
    unstored.delete(key);
    return true;
  } catch (error) {
    unstored.set(key, value);
    report('secure-storage-set-item-async', key)(error);
    return false;
  }
};

export const secureRemoveItem = (key: SecureStoreKey): Promise<void> => {
  unstored.delete(key);
  return secureStore.remove(key).catch(report('secure-storage-delete-item-async', key));
};

/**
 * Takes a value out of the plain store, where older versions kept it. After a failed write it is tried again at the
 * next start. After a failed removal only the removal is: by then a newer value may be in the secure store.
 */
export const migrateKeyToSecureStorage = async (key: SecureStoreKey): Promise<void> => {
  const movedKey = `${key}.moved`;
  try {
    const value = await getItem(key);
    if (!value) return;
    const isMoved = (await secureStore.get(movedKey)) === value;
    if (!isMoved) await secureStore.set(key, value);
    try {
      await removeItem(key);
    } catch (error) {
      await secureStore.set(movedKey, value);
      throw error;
    }
    if (isMoved) await secureStore.remove(movedKey);
  } catch (error) {
    report('secure-storage-migrate-key', key)(error);
  }
};
