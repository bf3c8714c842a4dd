import type { Page } from '@playwright/test';

/** Holds requests to matching addresses until the returned function is called. */
export const holdNetworkRequests = async (page: Page, address: RegExp) => {
  let release = () => {};
  const released = new Promise<void>((resolve) => (release = resolve));
  await page.route(address, (route) => released.then(() => route.continue()));
  return () => release();
};
