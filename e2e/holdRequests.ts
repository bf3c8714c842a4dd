import type { Page } from '@playwright/test';

/** Keeps requests to an address from leaving, until what it returns is called. */
export const holdRequests = async (page: Page, address: RegExp) => {
  let letThrough = () => {};
  const wait = new Promise<void>((resolve) => (letThrough = resolve));
  await page.route(address, (route) => wait.then(() => route.continue()));
  return () => letThrough();
};
