import { type ScreenTestFixtures, testScreens } from './testScreens';

const open = async ({ openSignedIn }: ScreenTestFixtures) => {
  await openSignedIn('/talk');
};

testScreens({
  'Confirm your country of residence': async (journey) => {
    await journey.world.changePerson('person-maya', { country: null });
    await open(journey);
    await journey.page.getByLabel('Country').selectOption('Canada');
  },
  'See practitioners': async ({ page, world, openSignedIn }) => {
    await world.changePerson('person-maya', { country: null });
    const request = { id: 'request', personId: 'person-maya', practitionerId: 'lerato-maseko-finch', message: '' };
    await world.change({ sessionRequests: [request] });
    await openSignedIn('/talk');
    await page.getByRole('button', { name: 'Browse more practitioners' }).click();
  },
  "There's a problem loading the page": async (journey) => {
    journey.expectedErrors.push(/503/);
    await journey.world.setFaults({ operation: 'talkEventRequestsQuery', status: 503 });
    await open(journey);
  },
});
