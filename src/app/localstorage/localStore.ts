import { keyValueStore } from '@/platform/keyValueStore';

export const LocalStoreKey = {
  GroupId: 'groupId',
  Subdomain: 'subdomain',
  InAppSelectedLanguage: 'inAppSelectedLanguage',
  InAppColorSchemePreference: 'inAppColorSchemePreference',
} as const;

export type LocalStoreKey = (typeof LocalStoreKey)[keyof typeof LocalStoreKey];

export const getItem = (key: LocalStoreKey) => keyValueStore.get(key);

export const setItem = (key: LocalStoreKey, value: string) => keyValueStore.set(key, value);

export const removeItem = (key: LocalStoreKey) => keyValueStore.remove(key);
