import { useSyncExternalStore } from 'react';

import type { FlagClient } from '@/platform/contract';

import { useFlagClient } from './FeatureFlagProvider';

/** The flags that are read, with what counts while the service has no value. */
export const featureFlagDefaults = {
  'admin-user-management': true,
  'privacy-policy': false,
  'show-environment': false,
  'plus-one': false,
  'show-in-app-talk-onboarding-modal': false,
  'talk-cancel-booking-not-within-24-hours': false,
  'talk-mobile-app-enable-outcome-measures-jan-24': false,
  'show-employee-id-sso': false,
  'show-in-app-language-picker-mobile': false,
} as const;

/** Each lists the locales for which something shows. */
export const stringArrayFlags = ['show-quotes-for-locales-mobile', 'show-search-mobile-for-locales'] as const;

type StringArrayFlag = (typeof stringArrayFlags)[number];
export type FeatureFlagKey = keyof typeof featureFlagDefaults | StringArrayFlag;

const isStringArrayFlag = (key: FeatureFlagKey): key is StringArrayFlag =>
  stringArrayFlags.some((flag) => flag === key);

const NO_LOCALES: readonly string[] = [];

type FlagValue<Key extends FeatureFlagKey> = Key extends StringArrayFlag ? readonly string[] : boolean;

const readFlag = <Key extends FeatureFlagKey>(client: FlagClient, key: Key) =>
  (isStringArrayFlag(key)
    ? client.list(key, NO_LOCALES)
    : client.isOn(key, featureFlagDefaults[key as keyof typeof featureFlagDefaults])) as FlagValue<Key>;

/** A flag's value for the current person, kept live. */
export const useFeatureFlag = <Key extends FeatureFlagKey>(key: Key): FlagValue<Key> => {
  const client = useFlagClient();
  return useSyncExternalStore(client.onChange, () => readFlag(client, key));
};

/** For what goes on without a screen: gives a flag's value whenever it is called. */
export const useFeatureFlagReader = () => {
  const client = useFlagClient();
  return <Key extends FeatureFlagKey>(key: Key) => readFlag(client, key);
};
