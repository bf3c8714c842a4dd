import { type ScreenTestFixtures, testScreens } from './testScreens';

const openCategory = async ({ openSignedIn }: ScreenTestFixtures, slug: string) => {
  await openSignedIn(`/explore/${slug}`);
};

testScreens({
  'New releases': async ({ openSignedIn }) => {
    await openSignedIn('/explore');
  },
  'Explore Sleep': (journey) => openCategory(journey, 'sleep'),
  'Featured in Meditate': (journey) => openCategory(journey, 'meditate'),
  'Featured in Body': (journey) => openCategory(journey, 'body'),
  "There's a problem loading the page": async (journey) => {
    journey.expectedErrors.push(/503/);
    await journey.world.setFaults({ operation: 'categoryContent', status: 503 });
    await openCategory(journey, 'sleep');
  },
});
