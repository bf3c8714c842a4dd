export { getItem, LocalStoreKey, removeItem, setItem } from './localStore';
