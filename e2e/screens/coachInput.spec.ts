import { type ScreenTestFixtures, testScreens } from './testScreens';

const openChat = async ({ openSignedIn }: ScreenTestFixtures) => {
  await openSignedIn('/coach');
};

testScreens({
  'a message of more lines than the field has': async (journey) => {
    await openChat(journey);
    await journey.page.getByRole('textbox', { name: 'Type a message to chatbot' }).click();
    await journey.page.keyboard.type('This is a message of more lines than the field has room for. '.repeat(5));
  },
  'Voice chat ended': async (journey) => {
    const { page } = journey;
    await page.context().grantPermissions(['microphone']);
    await openChat(journey);
    await page.getByRole('button', { name: 'Start voice conversation' }).click();
    await page.getByRole('button', { name: 'Ok, got it' }).click();
    await page.getByRole('button', { name: 'Mute microphone' }).waitFor();
    await page.getByRole('button', { name: 'Leave chat' }).click();
  },
});
