import type { Page } from '@playwright/test';

/** Sends the app to the background and back to the foreground. */
export const returnToForeground = (page: Page) =>
  page.evaluate(() => {
    for (const value of ['hidden', 'visible']) {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }
  });
