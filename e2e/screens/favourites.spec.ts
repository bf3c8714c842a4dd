import { type Journey, watchScreens } from './watchScreens';

const openFavourites = async ({ page, openSignedIn }: Journey) => {
  await openSignedIn();
  await page.getByRole('button', { name: 'Favourites' }).click();
};

watchScreens({
  'Six breaths a minute': openFavourites,
  'No favourites added yet': async (journey) => {
    await journey.world.changePerson('person-maya', { favouriteShorts: [] });
    await openFavourites(journey);
  },
});
