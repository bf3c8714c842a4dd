import { testScreens } from './testScreens';

testScreens({
  'Start a conversation': async ({ page, openSignedIn }) => {
    await openSignedIn();
    await page.getByTestId('advice-card-0').scrollIntoViewIfNeeded();
  },
  'Meet Qiro': async ({ page, world, openSignedIn }) => {
    await world.setFaults({ operation: 'GET /conversation_advice_cards', hold: true });
    await world.changePerson('person-jonas', { onboardingStatus: 'notStarted' });
    await openSignedIn('/home', 'person-jonas');
    await page.getByTestId('loading-advice-cards').scrollIntoViewIfNeeded();
  },
  'Something’s not working': async ({ world, openSignedIn, expectedErrors }) => {
    expectedErrors.push(/503/);
    await world.setFaults({ operation: 'GET /conversation_messages', status: 503 });
    await openSignedIn();
  },
});
