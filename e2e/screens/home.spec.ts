import { testScreens } from './testScreens';

testScreens({
  'Tools for your day': async ({ world, openSignedIn }) => {
    await world.changePerson('person-maya', { firstName: 'Wilhelmina Annabelle Featherstonehaugh-O’Hara' });
    await openSignedIn();
  },
  'An error has occurred': async ({ world, openSignedIn, expectedErrors }) => {
    expectedErrors.push(/503/);
    await world.setFaults({ operation: 'User', status: 503 });
    await openSignedIn();
  },
  'Feature not available': async ({ world, openSignedIn }) => {
    await world.change({ isCoachSupported: false });
    await openSignedIn();
  },
});
