import { expect, test } from './journey';
import { nameOrganisation, signIn } from './signIn';

test.beforeEach(({ page }) => page.goto('/'));

test('a person signs in and is still signed in after a restart', async ({ page }) => {
  await signIn(page);
  await expect(page.getByText(/Maya/)).toBeVisible();
  await page.reload();
  await expect(page.getByText(/Maya/)).toBeVisible();
});

test('a wrong password is told', async ({ page }) => {
  await signIn(page, 'stormy-waters-7');
  await expect(page.getByText(/Those login details/)).toBeVisible();
});

test('an unknown organisation is told', async ({ page }) => {
  await nameOrganisation(page, 'Nowhere Ltd');
  await expect(page.getByText(/find this company/)).toBeVisible();
});
