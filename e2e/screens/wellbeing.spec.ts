import { type ScreenTestFixtures, testScreens } from './testScreens';

const openTrack = async ({ openSignedIn }: ScreenTestFixtures, personId?: string) => {
  await openSignedIn('/track', personId);
};

const openScore = async (journey: ScreenTestFixtures, category: string) => {
  await openTrack(journey);
  await journey.page.getByRole('button', { name: category }).click();
};

testScreens({
  'Latest scores': (journey) => openTrack(journey),
  'Get science-backed wellbeing insights': (journey) => openTrack(journey, 'person-jonas'),
  'Latest score': (journey) => openScore(journey, 'Coping'),
  'The science behind your scores': async (journey) => {
    await openTrack(journey);
    await journey.page.getByRole('button', { name: 'Understand the science' }).click();
  },
});
