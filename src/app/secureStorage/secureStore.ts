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
