import type { Page } from '@playwright/test';

/** Goes from the first screen of a fresh app to where people sign in. */
export async function nameOrganisation(page: Page, name = 'Harbour & Pine') {
  await page.getByRole('button', { name: 'Sign in' }).click();
  await page.getByLabel('Company Name').fill(name);
  await page.getByRole('button', { name: 'Connect' }).click();
}

/** Signs in from the first screen of a fresh app. */
export async function signIn(page: Page, password = 'calm-waters-7') {
  await nameOrganisation(page);
  await page.getByLabel('Email').fill('maya@harbourpine.example');
  await page.getByLabel('Password', { exact: true }).fill(password);
  await page.getByRole('button', { name: 'Sign In', exact: true }).click();
}
