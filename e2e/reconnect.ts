import type { Page } from '@playwright/test';

/** Interrupts the internet connection for a moment. */
export const reconnect = async (page: Page) => {
  await page.context().setOffline(true);
  await page.context().setOffline(false);
};
