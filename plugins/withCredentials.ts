import type { ExpoConfig } from 'expo/config';
import { type Mod, withDangerousMod } from 'expo/config-plugins';

/**
 * Speaks up when projects are made, not whenever the config is read: EAS reads it on the computer that asks for a build, too,
 * and that one doesn't know the secrets.
 */
export default (config: ExpoConfig, complaint: string) => {
  const check: Mod = (mod) => {
    if (complaint) throw new Error(complaint);
    return mod;
  };
  return withDangerousMod(withDangerousMod(config, ['ios', check]), ['android', check]);
};
