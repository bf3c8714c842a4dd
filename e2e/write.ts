import { expect, type Locator } from '@playwright/test';

/** Replaces the text of a field key by key. Playwright's `fill` would also work on a field that users can't reach. */
export async function write(field: Locator, text: string) {
  await field.click();
  await expect(field).toBeFocused();
  const { keyboard } = field.page();
  await keyboard.press('ControlOrMeta+A');
  await keyboard.type(text);
}
