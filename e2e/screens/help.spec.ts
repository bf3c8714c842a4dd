import { type Journey, watchScreens } from './watchScreens';

const openIn = async ({ page, world, openSignedIn }: Journey, supportCountryId?: string) => {
  await world.changePerson('person-maya', { supportCountryId });
  await openSignedIn();
  await page.getByRole('tab', { name: 'Call' }).click();
};

const openService = async (journey: Journey) => {
  await openIn(journey, 'GB');
  await journey.page.getByRole('button', { name: 'Button to go to Talk to somebody now' }).click();
};

const openContents = async ({ page, world, openSignedIn }: Journey, path: string) => {
  await world.changePerson('person-maya', { entitlements: { explore: true } });
  await openSignedIn();
  await page.goto(path);
};

watchScreens({
  'Select your current location': (journey) => openIn(journey),
  'Resources and charity organisations': (journey) => openIn(journey, 'GB'),
  'We’re having trouble loading information.': (journey) => openIn(journey, 'NZ'),
  'A counsellor answers, day and night.': openService,
  'Select an option': async (journey) => {
    await openService(journey);
    await journey.page.getByRole('button', { name: 'Open contacts list' }).click();
  },
  'When it’s hard to cope': (journey) => openContents(journey, '/help'),
  'Try again': (journey) => openContents(journey, '/help/unknown'),
  'Is somebody’s life in danger?': async (journey) => {
    await openContents(journey, '/help/help-urgent');
    await journey.page.getByRole('button', { expanded: false }).first().click();
  },
});
