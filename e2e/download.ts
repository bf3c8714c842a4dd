import type { Page } from '@playwright/test';

import { expect } from './journey';

export const findToolCard = (page: Page, title: string) =>
  page.getByTestId('short-card').filter({ hasText: title, visible: true }).last();

/** Favourites of the test user Maya. */
export const downloadableFavouriteTitles = [
  'Six breaths a minute',
  'Waves, a long way out',
  'Five things you can see',
  'Home time',
  'A walk around the block',
];

export const download = async (page: Page, favouriteTitles: readonly string[]) => {
  await page.getByTestId('favourites-container').getByRole('button', { name: 'View all' }).click();
  for (const title of favouriteTitles) {
    const card = findToolCard(page, title);
    await card.getByRole('button', { name: 'Download', exact: true }).click();
    await expect(card.getByRole('button', { name: 'Downloaded' })).toBeVisible();
  }
  await page.getByRole('button', { name: 'Go back' }).click();
};
