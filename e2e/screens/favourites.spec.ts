import { type ScreenTestFixtures, testScreens } from './testScreens';

const openFavourites = async ({ page, world, openSignedIn }: ScreenTestFixtures, favouriteShorts?: string[]) => {
  await openSignedIn();
  const link = page.getByTestId('favourites-container').getByRole('button', { name: 'View all' });
  await link.waitFor();
  if (favouriteShorts) await world.changePerson('person-maya', { favouriteShorts });
  await link.click();
};

testScreens({
  'Six breaths a minute': (journey) => openFavourites(journey),
  'No favourites added yet': (journey) => openFavourites(journey, []),
});
