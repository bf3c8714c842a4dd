import type { Page } from '@playwright/test';

export async function connect(page: Page, name = 'Harbour & Pine') {
  await page.getByLabel('Company Name').fill(name);
  await page.getByRole('button', { name: 'Connect' }).click();
}

export async function enterPassword(page: Page, password = 'calm-waters-7', email = 'maya@harbourpine.example') {
  await page.getByLabel('Email', { exact: true }).fill(email);
  await page.getByLabel('Password', { exact: true }).fill(password);
  await page.getByRole('button', { name: 'Sign In', exact: true }).click();
}

/** Goes from the first screen of a fresh app to where people sign in. */
export async function nameOrganisation(page: Page, name?: string) {
  await page.getByRole('button', { name: 'Sign in' }).click();
  await connect(page, name);
}

/** Signs in from the first screen of a fresh app. */
export async function signIn(page: Page, password?: string) {
  await nameOrganisation(page);
  await enterPassword(page, password);
}
