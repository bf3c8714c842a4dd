import { practitioners } from '../../backend/features/talk/profiles';
import { type ScreenTestFixtures, testScreens } from './testScreens';

const openProfile = async ({ page, openSignedIn }: ScreenTestFixtures, name: string) => {
  await openSignedIn('/talk');
  await page.getByRole('button', { name }).click();
};

const openBooking = async (journey: ScreenTestFixtures, name: string) => {
  await openProfile(journey, name);
  await journey.page.getByRole('button', { name: 'Book a session' }).click();
};

testScreens({
  'You can’t book a session': async ({ page, world, openSignedIn }) => {
    const request = { id: 'request', personId: 'person-maya', practitionerId: 'lerato-maseko-finch', message: '' };
    await world.change({ sessionRequests: [request] });
    await openSignedIn('/talk');
    await page.getByText('Browse more practitioners').click();
    await page.getByRole('button', { name: 'Kojo Amponsah' }).click();
  },
  'Adaeze Nwosu-Bright': async (journey) => {
    const city = 'Llanfairpwllgwyngyllgogerychwyrndrobwllllantysiliogogoch';
    await journey.world.change({ practitioners: [{ ...practitioners[0]!, city }] });
    await openProfile(journey, 'Adaeze Nwosu-Bright');
  },
  'Book a session with Adaeze': (journey) => openBooking(journey, 'Adaeze Nwosu-Bright'),
  'Lerato will contact you via email': (journey) => openBooking(journey, 'Lerato Maseko-Finch'),
  'you have no free sessions left': async (journey) => {
    await journey.world.changePerson('person-maya', { sessionsHad: 12 });
    await openBooking(journey, 'Lerato Maseko-Finch');
    await journey.page.getByTestId('practitioner-booking-submit-button').click();
  },
});
