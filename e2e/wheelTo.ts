import type { Locator } from '@playwright/test';

/** Turns the wheel, with the pointer where it is, until the element stands near the top. A long list grows on the way. */
export async function wheelTo(element: Locator) {
  const top = 60;
  for (;;) {
    const y = (await element.isVisible()) ? (await element.boundingBox())?.y : undefined;
    if (y !== undefined && Math.abs(y - top) < 10) return;
    await element.page().mouse.wheel(0, y === undefined ? 500 : y - top);
    await element.page().waitForTimeout(100);
  }
}
