import { settings } from '../../backend/content/settings';
import { submitOrganisationName, continueWithSSO } from '../signIn';
import { testScreens } from './testScreens';

testScreens({
  'Hello, Maya': ({ openSignedIn }) => openSignedIn(),
  'An error has occurred': async ({ world, openSignedIn, expectedErrors }) => {
    expectedErrors.push(/503/);
    await world.setFaults({ operation: 'User', status: 503 });
    await openSignedIn();
  },
  'Something’s not working': async ({ page, openSignedIn, expectedErrors }) => {
    expectedErrors.push(/ERR_FAILED|AsyncRequireError/);
    await openSignedIn();
    await page.route(/appScreens/, (route) => route.abort());
    await page.getByRole('tab', { name: 'Discover' }).click();
  },
  'British English': async ({ openSignedIn }) => {
    await openSignedIn('/account#select-language');
  },
  'New update available': async ({ page, world }) => {
    await world.change({ settings: { ...settings, minimumVersion: '99.0.0' } });
    await page.goto('/');
  },
  "You're almost there": async ({ page, world }) => {
    await world.changePerson('person-amara', { departmentId: null, locationId: null, consents: {} });
    await page.goto('/signintoyourorganisation');
    await submitOrganisationName(page, 'Linden Row');
    await continueWithSSO(page);
  },
});
