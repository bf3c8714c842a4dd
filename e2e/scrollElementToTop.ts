import type { Locator } from '@playwright/test';

/**
 * Scrolls with the mouse wheel until the element is near the top of the screen. Long lists load more rows while they
 * scroll, so jumping to the element wouldn't work.
 */
export async function scrollElementToTop(element: Locator) {
  const top = 60;
  for (let step = 0; ; step++) {
    const y = (await element.isVisible()) ? (await element.boundingBox())?.y : undefined;
    if (y !== undefined && Math.abs(y - top) < 10) return;
    // Searches down and up in turns, because the element may scroll past before a busy browser has rendered it.
    const searchDistance = step % 100 < 50 ? 500 : -500;
    await element.page().mouse.wheel(0, y === undefined ? searchDistance : y - top);
    await element.page().waitForTimeout(100);
  }
}
