import { type Journey, watchScreens } from './watchScreens';

const openCategory = async ({ page, openSignedIn }: Journey, slug: string) => {
  await openSignedIn();
  await page.goto(`/explore/${slug}`);
};

watchScreens({
  'New releases': async ({ page, openSignedIn }) => {
    await openSignedIn();
    await page.goto('/explore');
  },
  'Explore Sleep': (journey) => openCategory(journey, 'sleep'),
  'Featured in Meditate': (journey) => openCategory(journey, 'meditate'),
  'Featured in Body': (journey) => openCategory(journey, 'body'),
  // No such category.
  "There's a problem loading the page": async (journey) => {
    journey.expectedErrors.push(/503/);
    await journey.openSignedIn();
    await journey.world.setFaults({ operation: 'categoryContent', status: 503 });
    await journey.page.goto('/explore/sleep');
  },
});
