import { randomUUID } from 'node:crypto';

import type { Content } from './content';
import type { Person } from './content/people';
import { collect, features } from './features';
import type { World, WorldDescription } from './world';

const COMMON = 'common';

export const changePerson = ({ people }: Pick<Content, 'people'>, id: string, changes: Partial<Person>) => {
  const person = people.find((one) => one.id === id);
  if (!person) throw new Error(`Nobody has the id ${id}.`);
  Object.assign(person, changes);
};

const buildContent = () => {
  const brought: unknown = { ...collect(({ content }) => content), flags: collect(({ flags }) => flags) };
  // Each piece that a feature declares it also brings.
  const content = structuredClone(brought) as Content;
  for (const { people = {} } of features) {
    for (const [id, changes] of Object.entries(people)) changePerson(content, id, changes);
  }
  return content;
};

export const createWorlds = () => {
  const content = buildContent();
  const build = (id: string, description?: WorldDescription): World => ({
    id,
    beganAt: Date.now(),
    ...structuredClone({ ...content, ...description }),
    journal: [],
    faults: [],
    delayedRequests: 0,
  });
  const worlds = new Map([[COMMON, build(COMMON)]]);
  return {
    create(description: WorldDescription) {
      const world = build(randomUUID(), description);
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
