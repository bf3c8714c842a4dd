import { keyValueStore } from '@/platform/keyValueStore';

/**
 * Storage keys of the app’s settings. The keys must not change, because installed apps have stored values under them.
 */
export const LocalStoreKey = {
  /** Older app versions stored the access token under this key. Only the migration to the secure store reads it. */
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
  /**
   * Set after a sign-in through SSO. The next SSO sign-in then asks for the user’s credentials again, because the
   * provider’s page may keep the previous user signed in.
   */
  SingleSignOnUsed: 'singleSignOnUsed',
} as const;

export type LocalStoreKey = (typeof LocalStoreKey)[keyof typeof LocalStoreKey];

// Each function is exported on its own, because the bundler loses exports like `export const { get } = keyValueStore`.

export const getItem = (key: LocalStoreKey) => keyValueStore.get(key);

export const setItem = (key: LocalStoreKey, value: string) => keyValueStore.set(key, value);

export const removeItem = (key: LocalStoreKey) => keyValueStore.remove(key);

export const multiGet = (keys: readonly LocalStoreKey[]) => keyValueStore.getMany(keys);

export const multiRemove = (keys: readonly LocalStoreKey[]) => keyValueStore.removeMany(keys);

type Entries = readonly (readonly [LocalStoreKey, string])[];

export const multiSet = (entries: Entries) => keyValueStore.setMany(entries);

export const mergeItem = (key: LocalStoreKey, value: string) => keyValueStore.merge(key, value);

export const multiMerge = (entries: Entries) => keyValueStore.mergeMany(entries);

export const getAllKeys = () => keyValueStore.keys();

export const clear = () => keyValueStore.clear();

export const getBoolean = async (key: LocalStoreKey): Promise<boolean> => (await getItem(key)) === '1';

export const setBoolean = (key: LocalStoreKey, value: boolean): Promise<void> => setItem(key, value ? '1' : '0');
