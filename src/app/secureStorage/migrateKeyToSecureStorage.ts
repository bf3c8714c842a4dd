import { getItem, removeItem } from '@/app/localstorage';
import { logException } from '@/app/logging';
import { secureStore } from '@/platform/secureStore';

import type { SecureStoreKey } from './secureStore';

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
    logException(error, { tags: { operation: 'secure-storage-migrate-key', key } });
  }
};
