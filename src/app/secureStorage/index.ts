export { migrateKeyToSecureStorage } from './migrateKeyToSecureStorage';
export { secureGetItem, secureRemoveItem, secureSetItem, SecureStoreKey } from './secureStore';
