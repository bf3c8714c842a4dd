import { people } from '../backend/content/people';
import { settings } from '../backend/content/settings';
import { expect, test } from './journey';
import { pressNotification, showNotifications } from './notification';
import { signIn } from './signIn';

const [maya] = people;

test.beforeEach(async ({ page }) => {
  await page.goto('/');
  await signIn(page);
  await expect(page.getByText('Hello, Maya')).toBeVisible();
});

test('the tabs are those that the organisation was granted, and each has its address', async ({ page, world }) => {
  await expect(page.getByRole('tab')).toHaveText(['Home', 'Book', 'Discover', 'Track', 'Call']);
  await page.getByRole('tab', { name: 'Discover' }).click();
  await expect(page).toHaveURL(/\/explore$/);

  await world.change({ people: [{ ...maya!, entitlements: {} }] });
  await page.goto('/track#moods');
  await expect(page.getByRole('tab')).toHaveText(['Home', 'Discover', 'Track']);
  await expect(page.getByRole('tab', { selected: true })).toHaveText('Track');
});

test('a version that is too old leads to the store, and a newer word of the service lets it in', async ({
  page,
  world,
}) => {
  await world.change({ settings: { ...settings, minimumVersion: '99.0.0' } });
  await page.reload();
  await expect(page.getByRole('heading', { name: 'New update available' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Update app' })).toBeVisible();
  await expect(page.getByRole('tab')).toHaveCount(0);

  await world.change({ settings });
  await page.reload();
  await expect(page.getByText('Hello, Maya')).toBeVisible();
});

test('the language changes in place and stays', async ({ page, world }) => {
  await page.goto('/account#select-language');
  await page.getByRole('radio', { name: 'Australian English' }).click();
  await expect(page.getByRole('tab')).toHaveText(['Home', 'Talk', 'Explore', 'Track', 'Help']);
  await page.goto('/home');
  await expect(page.getByRole('tab', { name: 'Explore' })).toBeVisible();

  const journal = await world.journal();
  expect(journal).toContainEqual(
    expect.objectContaining({
      operation: 'LogEvent',
      variables: {
        input: {
          eventName: 'SETTINGS_IN_APP_LANGUAGE_CHANGED',
          eventProperties: { newLanguage: 'en-AU' },
          brazeProperties: { newLanguage: 'en-AU' },
        },
      },
    }),
  );
});

test('the coach has the whole screen, and the tabs are back after it', async ({ page, world }) => {
  await showNotifications(page);
  await page.reload();
  await expect(page.getByText('Hello, Maya')).toBeVisible();
  await pressNotification(page, world, 'tevoli://coach/voice');
  await expect(page).toHaveURL(/\/coach\/voice$/);
  await expect(page.getByRole('tab')).toHaveCount(0);
  await page.goBack();
  await expect(page.getByRole('tab', { selected: true })).toHaveText('Home');
});

test('without a connection the tabs rest, and come back with it', async ({ page, context, expectedErrors }) => {
  expectedErrors.push(/ERR_INTERNET_DISCONNECTED|Failed to fetch/);
  await page.getByRole('tab', { name: 'Track' }).click();
  await context.setOffline(true);
  await expect(page.getByText('Hello, Maya')).toBeVisible();
  await expect(page.getByRole('tab')).toHaveCount(0);
  await context.setOffline(false);
  await expect(page.getByRole('tab', { selected: true })).toHaveText('Home');
});

test('a pressed notification opens its link, and both its arrival and the press are reported', async ({
  page,
  world,
}) => {
  await showNotifications(page);
  await page.reload();
  await expect(page.getByText('Hello, Maya')).toBeVisible();
  await pressNotification(page, world, '/explore');
  await expect(page).toHaveURL(/\/explore$/);
  await expect
    .poll(async () => (await world.journal()).flatMap((entry) => (entry.kind === 'event' ? entry.name : [])))
    .toEqual(expect.arrayContaining(['Push Notification Received', 'Push Notification Tapped']));
});
