import { expect, test } from './journey';
import { connect, enterPassword, nameOrganisation, signIn } from './signIn';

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

test('whoever opens the sign-in page first names their organisation before', async ({ page }) => {
  await page.goto('/signin');
  await expect(page.getByLabel('Company Name')).toBeVisible();
  await page.getByRole('button', { name: 'Go back' }).click();
  await expect(page.getByRole('button', { name: 'Create an account' })).toBeVisible();

  await page.goto('/signin');
  await connect(page);
  await enterPassword(page);
  await expect(page.getByText(/Maya/)).toBeVisible();
});

test('a useless confirmation link is told, also where no organisation is known yet', async ({ page }) => {
  const message = page.getByText('Your email address could not be verified.');
  await page.goto('/signin?rid=used-before');
  await expect(message).toBeVisible();

  await connect(page);
  await expect(page.getByLabel('Email', { exact: true })).toBeVisible();
  await page.goto('/signin?rid=used-before');
  await expect(message).toBeVisible();
  await enterPassword(page);
  await expect(page.getByText(/Maya/)).toBeVisible();
});

test('a heading that is read out late leaves the caret with whoever already types', async ({ page }) => {
  await page.addInitScript(() => {
    const observer = new MutationObserver(() => {
      const field = document.querySelector('input');
      field?.focus();
      if (field) observer.disconnect();
    });
    observer.observe(document, { childList: true, subtree: true });
  });
  await page.goto('/signintoyourorganisation');
  const field = page.getByLabel('Company Name');
  await expect(field).toBeFocused();
  await page.waitForTimeout(500);
  await expect(field).toBeFocused();
});
