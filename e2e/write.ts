import { expect, type Locator } from '@playwright/test';

/** Presses a field and types key by key, in place of what stood there. `fill` also writes where a person can't. */
export async function write(field: Locator, text: string) {
  await field.click();
  await expect(field).toBeFocused();
  const { keyboard } = field.page();
  await keyboard.press('ControlOrMeta+A');
  await keyboard.type(text);
}
