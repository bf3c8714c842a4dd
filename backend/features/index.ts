import { vendors } from '../vendors';
import { account } from './account';
import { coach } from './coach';
import { core } from './core';
import { explore } from './explore';
import type { Feature } from './feature';
import { help } from './help';
import { home } from './home';
import { media } from './media';
import { series } from './series';
import { talk } from './talk';
import { track } from './track';

/** A feature of many subjects may be a list of them, as the core is. */
export const features: Feature[] = [
  core,
  vendors,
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

/** All that features bring of one sort, by name. Of two with the same name, one would hide the other in silence. */
export const collect = <Value>(pick: (feature: Feature) => Record<string, Value> | undefined) => {
  const all: Record<string, Value> = {};
  for (const [name, value] of features.flatMap((feature) => Object.entries(pick(feature) ?? {}))) {
    if (name in all) throw new Error(`Two features bring "${name}".`);
    all[name] = value;
  }
  return all;
};
