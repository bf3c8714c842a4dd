import { test as base } from '@playwright/test';

import { createWorld, type TestWorld } from '../backend/testing';

export interface WorldFixtures {
  /** Every journey has one of its own. */
  world: TestWorld;
  /** What a journey provokes on purpose. Any other error of the app fails it. */
  expectedErrors: RegExp[];
}

/** What journeys in a browser and on a phone have in common. */
export const test = base.extend<WorldFixtures>({
  baseURL: ({}, use) => use(process.env.APP_ORIGIN),
  world: async ({ baseURL }, use) => {
    const world = await createWorld(baseURL ?? '');
    await use(world);
    await world.end();
  },
  expectedErrors: ({}, use) => use([]),
});
