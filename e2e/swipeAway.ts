import type { Locator } from '@playwright/test';

/** Pushes what lies over a screen out of it, to the right. */
export async function swipeAway(item: Locator) {
  const { mouse } = item.page();
  await item.hover();
  await mouse.down();
  await mouse.move(380, 40, { steps: 5 });
  await mouse.up();
}
