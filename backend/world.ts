import { randomUUID } from 'node:crypto';

import { content, type Content } from './content';
import type { Fault } from './faults';
import type { JournalEntry } from './journal';

/** What a test may ask for. What it leaves out is as in the common world. */
export type WorldDescription = Partial<Content>;

/** One service with all its data, apart from every other. */
export interface World extends Readonly<Content> {
  readonly id: string;
  readonly journal: JournalEntry[];
  faults: Fault[];
}

const COMMON = 'common';

const buildWorld = (id: string, description?: WorldDescription): World => ({
  id,
  ...structuredClone({ ...content, ...description }),
  journal: [],
  faults: [],
});

export const createWorlds = () => {
  const worlds = new Map([[COMMON, buildWorld(COMMON)]]);
  return {
    create(description: WorldDescription) {
      const world = buildWorld(randomUUID(), description);
      worlds.set(world.id, world);
      return world;
    },
    get: (id: string) => worlds.get(id),
    /** A device names its world at the end of its user agent, which goes along with all that it asks for. */
    of: (userAgent = '') => worlds.get(/\bworld\/([\w-]+)$/.exec(userAgent)?.[1] ?? COMMON),
    end: (id: string) => id !== COMMON && worlds.delete(id),
    list: () => [...worlds.values()],
  };
};

export type Worlds = ReturnType<typeof createWorlds>;

/** Lets a feature keep data of its own for each world, made when it is first asked for. */
export const inEachWorld = <Data>(create: (world: World) => Data) => {
  const kept = new WeakMap<World, Data>();
  return (world: World): Data => {
    const data = kept.get(world) ?? create(world);
    kept.set(world, data);
    return data;
  };
};
