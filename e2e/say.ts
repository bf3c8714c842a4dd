import type { Page } from '@playwright/test';

import { write } from './write';

/** Sends the coach a message, from wherever there's a field for it. */
export const say = async (page: Page, text: string) => {
  await write(page.getByRole('textbox', { name: 'Type a message to chatbot' }), text);
  await page.getByRole('button', { name: 'Submit' }).click();
};
