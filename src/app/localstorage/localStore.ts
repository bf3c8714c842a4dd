import { keyValueStore } from '@/platform/keyValueStore';

/** The app's own settings and marks. The values are the keys under which older versions find them. */
export const LocalStoreKey = {
  /** Where older versions kept the token. Nothing writes it any more. */
  UserToken: 'token',
  GroupId: 'groupId',
  Subdomain: 'subdomain',
  TempSubdomain: 'tempSubdomain',
  CheckInNotificationSeen: 'checkInNotificationSeen',
  GettingStartedSeen: 'gettingStartedSeen',
  PraiseNotificationSeen: 'praiseNotificationSeen',
  IndexReminderLastDismissed: 'indexReminderLastDismissed',
  SeriesInfoNotificationSeen: 'seriesInfoNotificationSeen',
  ToolsInfoNotificationSeen: 'toolsInfoNotificationSeen',
  UserInteractionSessionId: 'userInteractionSessionId',
  UserInteractionSessionExpiration: 'userInteractionSessionExpiration',
  IndexWalkthroughSeen: 'indexWalkthroughSeen',
  DownloadedTools: 'downloadedTools',
  InAppSelectedLanguage: 'inAppSelectedLanguage',
  CurrentSearch: 'currentSearch',
  InAppColorSchemePreference: 'inAppColorSchemePreference',
  QiroVoiceDisclaimerLastSeen: 'qiroVoiceDisclaimerLastSeen',
  /** Somebody has come in through single sign-on, whose page may remember them for good. */
  SingleSignOnUsed: 'singleSignOnUsed',
} as const;

export type LocalStoreKey = (typeof LocalStoreKey)[keyof typeof LocalStoreKey];

export const getItem = (key: LocalStoreKey) => keyValueStore.get(key);

export const setItem = (key: LocalStoreKey, value: string) => keyValueStore.set(key, value);

export const removeItem = (key: LocalStoreKey) => keyValueStore.remove(key);

export const multiGet = (keys: readonly LocalStoreKey[]) => keyValueStore.getMany(keys);

export const multiRemove = (keys: readonly LocalStoreKey[]) => keyValueStore.removeMany(keys);

// Each for itself: the bundler loses exports that are renamed while an object is taken apart.

type Entries = readonly (readonly [LocalStoreKey, string])[];

export const multiSet = (entries: Entries) => keyValueStore.setMany(entries);

export const mergeItem = (key: LocalStoreKey, value: string) => keyValueStore.merge(key, value);

export const multiMerge = (entries: Entries) => keyValueStore.mergeMany(entries);

export const getAllKeys = () => keyValueStore.keys();

export const clear = () => keyValueStore.clear();

export const getBoolean = async (key: LocalStoreKey): Promise<boolean> => (await getItem(key)) === '1';

export const setBoolean = (key: LocalStoreKey, value: boolean): Promise<void> => setItem(key, value ? '1' : '0');
