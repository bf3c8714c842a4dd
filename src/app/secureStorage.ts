import { getItem, removeItem } from '@/app/localstorage';
import { logException } from '@/app/logging';
import { secureStore } from '@/platform/secureStore';

export const SecureStoreKey = {
  UserToken: 'token',
} as const;

export type SecureStoreKey = (typeof SecureStoreKey)[keyof typeof SecureStoreKey];

const report = (operation: string, key: SecureStoreKey) => (error: unknown) =>
  logException(error, { tags: { operation, key } });

/** A failed read looks like an empty store. */
export const secureGetItem = (key: SecureStoreKey): Promise<string | null> =>
  secureStore.get(key).catch((error: unknown) => {
    report('secure-storage-get-item-async', key)(error);
    return null;
  });

export const secureSetItem = (key: SecureStoreKey, value: string): Promise<void> =>
  secureStore.set(key, value).catch(report('secure-storage-set-item-async', key));

export const secureRemoveItem = (key: SecureStoreKey): Promise<void> =>
  secureStore.remove(key).catch(report('secure-storage-delete-item-async', key));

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
