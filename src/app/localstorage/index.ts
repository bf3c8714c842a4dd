export * from './localStore';
export { type LocalStorageItems, withLocalStorageItems } from './withLocalStorageItems';
