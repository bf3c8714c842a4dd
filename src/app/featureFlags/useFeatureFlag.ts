import { useSyncExternalStore } from 'react';

import { useFlagClient } from './FeatureFlagProvider';
import { featureFlagDefaults, type FeatureFlagKey, isStringArrayFlag, type StringArrayFlag } from './flags';

const NO_LOCALES: readonly string[] = [];

type FlagValue<Key extends FeatureFlagKey> = Key extends StringArrayFlag ? readonly string[] : boolean;

/** A flag's value for the current person, kept live. */
export const useFeatureFlag = <Key extends FeatureFlagKey>(key: Key): FlagValue<Key> => {
  const client = useFlagClient();
  const read = () =>
    isStringArrayFlag(key)
      ? client.list(key, NO_LOCALES)
      : client.isOn(key, featureFlagDefaults[key as keyof typeof featureFlagDefaults]);

  return useSyncExternalStore(client.onChange, read) as FlagValue<Key>;
};
