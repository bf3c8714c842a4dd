import { write } from '../write';
import { type Journey, watchScreens } from './watchScreens';

const openMenu = async ({ page, openSignedIn }: Journey) => {
  await openSignedIn('person-hanna');
  await page.goto('/tevoli-help');
};

const openDetails = async (journey: Journey) => {
  await openMenu(journey);
  await journey.page.getByRole('button', { name: 'Account details' }).click();
};

watchScreens({
  'Your account': openMenu,
  'Match system settings': async (journey) => {
    await openMenu(journey);
    await journey.page.getByRole('button', { name: 'Dark mode' }).click();
  },
  'Privacy Policy': openDetails,
  'Are you sure?': async (journey) => {
    await openDetails(journey);
    await journey.page.getByRole('button', { name: 'Delete account' }).click();
  },
  'Confirm new password': async (journey) => {
    await openDetails(journey);
    await journey.page.getByRole('button', { name: 'Manage your password' }).click();
    await write(journey.page.getByLabel('New password', { exact: true }), 'calm');
  },
  'Talk location': async ({ page, openSignedIn }) => {
    await openSignedIn();
    await page.goto('/profile');
  },
  'Email address': async ({ page, openSignedIn }) => {
    await openSignedIn('person-theo');
    await page.goto('/profile');
  },
});
