import { useSyncExternalStore } from 'react';

import type { FeatureFlagClient } from '@/platform/contract';

import { useFeatureFlagClient } from './FeatureFlagProvider';

/** The feature flags with their default values, which apply until the feature flag service has responded. */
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

/** Feature flags whose value is a list of locales. The feature is available in these locales. */
export const stringArrayFlags = ['show-quotes-for-locales-mobile', 'show-search-mobile-for-locales'] as const;

type StringArrayFlag = (typeof stringArrayFlags)[number];
export type FeatureFlagKey = keyof typeof featureFlagDefaults | StringArrayFlag;

const isStringArrayFlag = (key: FeatureFlagKey): key is StringArrayFlag =>
  stringArrayFlags.some((flag) => flag === key);

const NO_LOCALES: readonly string[] = [];

type FlagValue<Key extends FeatureFlagKey> = Key extends StringArrayFlag ? readonly string[] : boolean;

const readFlag = <Key extends FeatureFlagKey>(client: FeatureFlagClient, key: Key) =>
  (isStringArrayFlag(key)
    ? client.getTextList(key, NO_LOCALES)
    : client.isOn(key, featureFlagDefaults[key as keyof typeof featureFlagDefaults])) as FlagValue<Key>;

export const useFeatureFlag = <Key extends FeatureFlagKey>(key: Key): FlagValue<Key> => {
  const client = useFeatureFlagClient();
  return useSyncExternalStore(client.onChange, () => readFlag(client, key));
};

/** Returns a function that reads a feature flag’s current value, for example in an event handler. */
export const useFeatureFlagReader = () => {
  const client = useFeatureFlagClient();
  return <Key extends FeatureFlagKey>(key: Key) => readFlag(client, key);
};
