import type { Page } from '@playwright/test';

/** Until the whole answer to an operation is there, and not only its beginning. */
export const waitForAnswer = async (page: Page, operation: RegExp) => {
  const answer = await page.waitForResponse((response) => operation.test(response.request().postData() ?? ''));
  await answer.finished();
};
