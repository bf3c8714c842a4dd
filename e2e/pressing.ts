import type { Locator, Page } from '@playwright/test';

declare global {
  /** Presses that were kept from all that is on the page, since the last one that wasn't. */
  var lostPresses: number;
}

/** Runs in each page, before the app does. */
const followPresses = () => {
  globalThis.lostPresses = 0;
  addEventListener('click', () => (globalThis.lostPresses += 1), true);
  document.addEventListener('click', () => (globalThis.lostPresses = 0), true);
};

/** A press that has left the page or closed it was not lost. */
const countLostPresses = (page: Page) => page.evaluate(() => globalThis.lostPresses).catch(() => 0);

/**
 * The app takes the second of two quick presses for a slip, and journeys are quick. A hand presses again when nothing has
 * happened, and so does every `click` and `dblclick`. What has to answer to the very first press gets a `tap`.
 */
export async function pressLikeHands(page: Page) {
  await page.context().addInitScript(followPresses);
  const prototype = Object.getPrototypeOf(page.locator('body')) as Locator & { pressesLikeHands?: true };
  if (prototype.pressesLikeHands) return;
  prototype.pressesLikeHands = true;

  const { click, dblclick } = prototype;
  prototype.click = async function (options) {
    do await click.call(this, options);
    while ((await countLostPresses(this.page())) > 0);
  };
  prototype.dblclick = async function (options) {
    do await dblclick.call(this, options);
    while ((await countLostPresses(this.page())) > 1);
  };
}
