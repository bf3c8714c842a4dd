import { type ScreenTestFixtures, testScreens } from './testScreens';

const search = async ({ page, openSignedIn }: ScreenTestFixtures, term: string) => {
  await openSignedIn('/explore');
  await page.getByRole('button', { name: 'Search' }).click();
  await page.keyboard.type(term);
};

testScreens({
  'Would it help to tell somebody?': (journey) => search(journey, 'anxiety'),
  'No results for "trombone"': (journey) => search(journey, 'trombone'),
  'Something’s not working': async (journey) => {
    journey.expectedErrors.push(/503/);
    await journey.world.setFaults({ operation: 'exploreSearch', status: 503 });
    await search(journey, 'sleep');
  },
});
