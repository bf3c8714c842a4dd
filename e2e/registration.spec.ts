import type { Page } from '@playwright/test';

import { people } from '../backend/content/people';
import type { TestWorld } from '../backend/testing';
import { expect, test } from './journey';
import { nameOrganisation } from './signIn';

const proceed = (page: Page) => page.getByRole('button', { name: 'Continue' }).click();

/** The inputs of all requests of one name. */
const findInputs = async (world: TestWorld, name: string) =>
  (await world.journal()).flatMap((entry) =>
    entry.kind === 'request' && entry.operation === name ? [entry.variables] : [],
  );

test('whom the organisation knows by an id gets a link, and by it an account and a first session', async ({
  page,
  world,
  expectedErrors,
}) => {
  const email = page.getByRole('textbox', { name: 'Email' });
  await page.goto('/');
  await nameOrganisation(page, 'Copper Lane Bakeries');
  await page.getByRole('link', { name: 'Create an account' }).click();
  await page.getByLabel('employee I.D').fill('CL-9999');
  await proceed(page);
  await email.fill('kim@home.example');
  await proceed(page);
  await expect(page.getByText(/there.s been an error/)).toBeVisible();

  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByLabel('employee I.D')).toHaveValue('CL-9999');
  await page.getByLabel('employee I.D').fill('CL-1042');
  await proceed(page);
  await expect(email).toHaveValue('kim@home.example');
  await proceed(page);
  await expect(page.getByText('kim@home.example')).toBeVisible();

  const link = (await world.mails())[0]?.link ?? '';
  await page.goto(link);
  await page.getByLabel('First name').fill('Kim');
  await page.getByLabel('Last name').fill('Moss');
  await proceed(page);
  await page.getByLabel('Location').selectOption('Leeds');
  await page.getByLabel('Department').selectOption('Design');
  await proceed(page);
  await page.getByRole('checkbox', { name: /special category data/ }).click();
  await expect(page.getByRole('button', { name: 'Continue' })).toBeDisabled();
  await page.getByRole('checkbox', { name: /European Economic Area/ }).click();
  await proceed(page);

  expectedErrors.push(/503/);
  await world.setFaults({ operation: 'confirmUserAccount', status: 503 });
  await page.getByLabel('Password', { exact: true }).fill('Soft-rain-2');
  await page.getByRole('button', { name: 'Create your account' }).click();
  await expect(page.getByText(/there.s been an error/)).toBeVisible();
  await world.setFaults();
  await page.getByRole('button', { name: 'Create your account' }).dblclick();
  await expect(page.getByText('Hello, Kim')).toBeVisible();

  const [failed, ...sent] = await findInputs(world, 'confirmUserAccount');
  expect(sent).toEqual([failed]);
  expect(failed).toMatchObject({
    input: {
      userData: { firstName: 'Kim', departmentId: 'department-design', locationId: 'location-leeds' },
      consentGiven: { explicitEEADataStorage: true, explicitHealthData: true, explicitPrivacy: true, marketing: false },
    },
  });
  await expect
    .poll(async () =>
      (await world.journal()).find((entry) => entry.kind === 'event' && entry.name === 'login-successful'),
    )
    .toMatchObject({ properties: { subdomain: 'copperlane', loginAction: 'registration', isFirstLogin: true } });
});

test('a link that no longer holds leads to the sign-in and says why', async ({ page, baseURL }) => {
  await page.goto(`http://harbourpine.tevoli.localhost:${new URL(baseURL ?? '').port}/register?registrationToken=old`);
  await expect(page.getByText(/verification link is no longer valid/)).toBeVisible();
  await expect(page.getByLabel('Company Name')).toBeVisible();
});

test('after single sign-on, missing details and consent are asked for before anything else', async ({
  page,
  world,
}) => {
  const newcomer = { departmentId: null, locationId: null, consents: {} };
  await world.change({ people: people.map((one) => (one.id === 'person-amara' ? { ...one, ...newcomer } : one)) });
  await page.goto('/');
  await nameOrganisation(page, 'Linden Row');
  const [provider] = await Promise.all([
    page.waitForEvent('popup'),
    page.getByRole('button', { name: 'Continue with SSO' }).click(),
  ]);
  await provider.getByLabel('Email address').fill('amara@lindenrow.example');
  await provider.getByLabel('Password').fill('warm-harvest-5');
  await provider.getByRole('button', { name: 'Continue' }).click();

  await expect(page.getByText(/almost there/)).toBeVisible();
  await page.keyboard.press('Escape');
  await page.getByLabel('Location').selectOption('Lisbon');
  await expect(page.getByRole('button', { name: 'Continue' })).toBeDisabled();
  await page.getByLabel('Department').selectOption('People');
  await proceed(page);
  await page.getByRole('checkbox', { name: /special category data/ }).click();
  await proceed(page);
  await expect(page.getByText('Hello, Amara')).toBeVisible();

  expect(await findInputs(world, 'updateUserWorkDetails')).toEqual([
    { userInput: { locationId: 'location-lisbon', departmentId: 'department-people' } },
  ]);
  expect(await findInputs(world, 'updateUserExplicitPrivacyConsent')).toMatchObject([
    { userInput: { explicitPrivacyConsentGiven: true, explicitHealthDataConsentGiven: true, marketingOptIn: false } },
  ]);
});
