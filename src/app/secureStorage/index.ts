export { secureGetItem, secureRemoveItem, secureSetItem, SecureStoreKey } from './secureStore';
