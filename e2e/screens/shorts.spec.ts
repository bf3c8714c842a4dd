import { type ScreenTestFixtures, testScreens } from './testScreens';

/** Opens a tool in the media player and pauses it, so that the player's controls stay visible. */
const open = async ({ page, openSignedIn }: ScreenTestFixtures, slug: string) => {
  await openSignedIn(`/shorts/${slug}`);
  // Presses Enter instead of clicking, because the media player may already have hidden its controls.
  await page.getByRole('button', { name: 'pause' }).press('Enter');
};

testScreens({
  'For the ten minutes before something': (journey) => open(journey, 'the-ten-minutes-before'),
  'Five things you can see': (journey) => open(journey, 'five-things-you-can-see'),
  'A shallow brook runs over pebbles': async (journey) => {
    await open(journey, 'down-by-the-brook');
    await journey.page.getByRole('button', { name: 'Switch to transcript' }).click();
  },
  'File unable to be played': async ({ openSignedIn, expectedErrors }) => {
    expectedErrors.push(/404|playback failed/);
    await openSignedIn('/shorts/snow-before-morning');
  },
  "Sorry, there's been an error": async ({ openSignedIn }) => {
    await openSignedIn('/shorts/no-such-short');
  },
});
