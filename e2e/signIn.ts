import type { Page } from '@playwright/test';

/** Signs in on the first screen of a fresh app. */
export async function signIn(page: Page, password = 'calm-waters-7') {
  await page.getByLabel('Company Name').fill('Harbour & Pine');
  await page.getByRole('button', { name: 'Connect' }).click();
  await page.getByLabel('Email').fill('maya@harbourpine.example');
  await page.getByLabel('Password', { exact: true }).fill(password);
  await page.getByRole('button', { name: 'Sign In', exact: true }).click();
}
