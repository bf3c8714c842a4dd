import type { Locator, Page } from '@playwright/test';

declare global {
  /** Number of clicks that the app has ignored in a row. */
  var ignoredClickCount: number;
}

/** Runs in each page before the app's code. */
const trackIgnoredClicks = () => {
  globalThis.ignoredClickCount = 0;
  addEventListener('click', () => (globalThis.ignoredClickCount += 1), true);
  // When the app ignores a click, it also stops the event before it reaches the document. A click that arrives here was
  // therefore accepted, and the count starts again.
  document.addEventListener('click', () => (globalThis.ignoredClickCount = 0), true);
};

/** Returns 0 if the click has closed the page, because the app then hasn't ignored the click. */
const countIgnoredClicks = (page: Page) => page.evaluate(() => globalThis.ignoredClickCount).catch(() => 0);

/**
 * Makes Playwright's `click` and `dblclick` repeat a press that the app has ignored, as a user would. The app ignores
 * the second of two quick presses, and tests press faster than users. Use `tap` to test that a single press works.
 */
export async function enableClickRetries(page: Page) {
  await page.context().addInitScript(trackIgnoredClicks);
  const prototype = Object.getPrototypeOf(page.locator('body')) as Locator & { repeatsIgnoredClicks?: true };
  if (prototype.repeatsIgnoredClicks) return;
  prototype.repeatsIgnoredClicks = true;

  const { click, dblclick } = prototype;
  prototype.click = async function (options) {
    do await click.call(this, options);
    while ((await countIgnoredClicks(this.page())) > 0);
  };
  prototype.dblclick = async function (options) {
    do await dblclick.call(this, options);
    while ((await countIgnoredClicks(this.page())) > 1);
  };
}
