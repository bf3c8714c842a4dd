import type { Locator, Page } from '@playwright/test';

import { settings } from '../backend/content/settings';
import type { TestWorld } from '../backend/testing';
import { expect, test } from './journey';

const amara = { email: 'amara@lindenrow.example', password: 'warm-harvest-5' };
const tomas = { email: 'tomas@quietfield.example', password: 'slow-river-9' };

const nameOrganisation = async (page: Page, name: string) => {
  await page.getByLabel('Company Name').fill(name);
  await page.getByRole('button', { name: 'Connect' }).click();
};

const openWindow = async (page: Page, opener: Locator) => {
  const [window] = await Promise.all([page.waitForEvent('popup'), opener.click()]);
  return window;
};

const continueWithSSO = async (page: Page, { email, password }: typeof amara) => {
  const provider = await openWindow(page, page.getByRole('button', { name: 'Continue with SSO' }));
  await provider.getByLabel('Email address').fill(email);
  await provider.getByLabel('Password').fill(password);
  await provider.getByRole('button', { name: 'Continue' }).click();
};

const findEvent = async (world: TestWorld, name: string) =>
  (await world.journal()).find((entry) => entry.kind === 'event' && entry.name === name);

const readRequests = async (world: TestWorld) =>
  (await world.journal()).flatMap((entry) => (entry.kind === 'request' ? entry : []));

test('whoever signs in at work comes to where their link led, and requests carry the provider’s token', async ({
  page,
  world,
}) => {
  await page.goto('/explore');
  await page.getByRole('button', { name: 'Sign in' }).click();
  await nameOrganisation(page, 'Linden Row');
  await continueWithSSO(page, amara);
  await expect(page.getByRole('tab', { selected: true })).toHaveText('Discover');
  await expect(page).toHaveURL(/\/explore$/);

  const request = (await readRequests(world)).find(({ operation }) => operation === 'useUserEntitlements');
  expect(request).toMatchObject({ errors: [], headers: { 'x-api-authorization': expect.stringMatching(/^Bearer ./) } });
  expect(request?.headers).not.toHaveProperty('x-api-key');
  await expect
    .poll(() => findEvent(world, 'login-successful'))
    .toMatchObject({ properties: { subdomain: 'lindenrow', loginAction: 'sso-login', isFirstLogin: false } });
  expect((await readRequests(world)).find(({ operation }) => operation === 'updateUser')).toMatchObject({
    variables: { userInput: { timezone: expect.any(String), explicitHealthDataConsentGiven: true } },
  });
});

test('where both ways are open, single sign-on is one of them', async ({ page }) => {
  await page.goto('/signintoyourorganisation');
  await nameOrganisation(page, 'Quietfield');
  await page.getByRole('button', { name: /Single Sign-on/ }).click();
  await continueWithSSO(page, tomas);
  await expect(page.getByText('Hello, Tomás')).toBeVisible();
});

test('requests that find the token too old share its renewal', async ({ page, world }) => {
  await world.change({ settings: { ...settings, accessTokenLifetime: 800 } });
  await page.goto('/signintoyourorganisation');
  await nameOrganisation(page, 'Linden Row');
  await continueWithSSO(page, amara);

  // A refresh token works once. A second renewal at the same time would sign the person out.
  await expect(page.getByText('Hello, Amara')).toBeVisible();
  const tokens = (await readRequests(world)).flatMap(({ headers }) => headers['x-api-authorization'] ?? []);
  expect(new Set(tokens).size).toBeLessThan(tokens.length);
});

test('what the provider refuses is told, and an unverified address is verified by mail', async ({ page, world }) => {
  await world.change({ identityProvider: { refusal: 'ACCESS_REVOKED' } });
  await page.goto('/signintoyourorganisation');
  await nameOrganisation(page, 'Linden Row');
  await continueWithSSO(page, amara);
  await expect(page.getByRole('alert')).toHaveText(/access to Tevoli has been revoked/);

  await world.change({ identityProvider: { refusal: 'EMAIL_VERIFICATION_REQUIRED' } });
  await continueWithSSO(page, amara);
  await expect(page.getByRole('heading', { name: 'Check your inbox' })).toBeVisible();
  const inbox = await openWindow(page, page.getByRole('button', { name: 'Open email app' }));

  // The link confirms the account, whatever becomes of the sign-in that follows.
  const provider = await openWindow(inbox, inbox.getByRole('link', { name: 'Verify email address' }));
  await provider.getByRole('button', { name: 'Cancel' }).click();
  await expect(inbox.getByText(/Oops, something went wrong/)).toBeVisible();
  await inbox.getByRole('button', { name: 'Continue with SSO' }).click();
  await continueWithSSO(inbox, amara);
  await expect(inbox.getByText('Hello, Amara')).toBeVisible();
});
