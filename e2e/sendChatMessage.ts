import type { Page } from '@playwright/test';

import { write } from './write';

export const sendChatMessage = async (page: Page, text: string) => {
  await write(page.getByRole('textbox', { name: 'Type a message to chatbot' }), text);
  await page.getByRole('button', { name: 'Submit' }).click();
};
