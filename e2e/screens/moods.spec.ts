import { createLongCheckInHistory } from '../../backend/features/track/diary';
import { type ScreenTestFixtures, testScreens } from './testScreens';

const openCheckIn = async ({ openSignedIn }: ScreenTestFixtures) => {
  await openSignedIn('/checkin');
};

const chooseFeelings = async (journey: ScreenTestFixtures) => {
  await openCheckIn(journey);
  await journey.page.getByRole('button', { name: 'Continue' }).click();
  await journey.page.getByRole('checkbox', { name: 'Misunderstood' }).click();
};

const writeNote = async (journey: ScreenTestFixtures) => {
  await chooseFeelings(journey);
  await journey.page.getByRole('button', { name: 'Continue' }).click();
};

const openMoods = async ({ openSignedIn }: ScreenTestFixtures, personId?: string) => {
  await openSignedIn('/track#moods', personId);
};

testScreens({
  'How are you feeling?': openCheckIn,
  'What feeling(s) best describe your current mood?': chooseFeelings,
  'Something’s not working': async (journey) => {
    journey.expectedErrors.push(/503/);
    await openCheckIn(journey);
    await journey.world.setFaults({ operation: 'MoodsFeelings', status: 503 });
    await journey.page.getByRole('button', { name: 'Continue' }).click();
  },
  'Something went wrong. Please try again.': async (journey) => {
    journey.expectedErrors.push(/503/);
    await writeNote(journey);
    await journey.world.setFaults({ operation: 'CreateCheckIn', status: 503 });
    await journey.page.getByRole('button', { name: 'Submit' }).click();
  },
  'Start tracking your mood': (journey) => openMoods(journey, 'person-jonas'),
  'Your avg mood over the last month': async (journey) => {
    await journey.world.changePerson('person-maya', { checkIns: createLongCheckInHistory() });
    await openMoods(journey);
  },
  'Mood Breakdowns': async (journey) => {
    await openMoods(journey);
    await journey.page.getByText('See more entries').scrollIntoViewIfNeeded();
  },
  'Dad walked to the corner and back.': async (journey) => {
    await openMoods(journey);
    await journey.page.getByRole('button', { name: 'See more entries' }).click();
  },
});
