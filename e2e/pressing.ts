import type { Locator, Page } from '@playwright/test';

declare global {
  /** Whether the last press was kept from all that is on the page. */
  var isPressLost: boolean;
}

/** Runs in each page, before the app does. */
const followPresses = () => {
  addEventListener('click', () => (globalThis.isPressLost = true), true);
  document.addEventListener('click', () => (globalThis.isPressLost = false), true);
};

/** A press that has left the page or closed it was not lost. */
const isPressLost = (page: Page) => page.evaluate(() => globalThis.isPressLost).catch(() => false);

/**
 * The app takes the second of two quick presses for a slip, and journeys are quick. A hand presses again when nothing has
 * happened, and so does every `click`.
 */
export async function pressLikeHands(page: Page) {
  await page.context().addInitScript(followPresses);
  const prototype = Object.getPrototypeOf(page.locator('body')) as Locator & { pressesLikeHands?: true };
  if (prototype.pressesLikeHands) return;
  prototype.pressesLikeHands = true;

  const { click } = prototype;
  prototype.click = async function (options) {
    do await click.call(this, options);
    while (await isPressLost(this.page()));
  };
}
