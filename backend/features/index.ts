import { simulatedThirdPartyServices } from '../vendors';
import { account } from './account';
import { coach } from './coach';
import { coreFeatures } from './core';
import { explore } from './explore';
import type { BackendFeature } from './feature';
import { help } from './help';
import { home } from './home';
import { media } from './media';
import { series } from './series';
import { talk } from './talk';
import { track } from './track';

/** Each folder exports either one feature or a list of features. */
export const features: BackendFeature[] = [
  coreFeatures,
  simulatedThirdPartyServices,
  account,
  coach,
  explore,
  help,
  home,
  media,
  series,
  talk,
  track,
].flat();

/**
 * Merges the same property of all features, such as `paths`, into one object. Throws if two features use the same key,
 * because one value would silently replace the other.
 */
export const mergeFromAllFeatures = <Value>(pick: (feature: BackendFeature) => Record<string, Value> | undefined) => {
  const all: Record<string, Value> = {};
  for (const [name, value] of features.flatMap((feature) => Object.entries(pick(feature) ?? {}))) {
    if (name in all) throw new Error(`Two features bring "${name}".`);
    all[name] = value;
  }
  return all;
};
