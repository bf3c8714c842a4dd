import { type ScreenTestFixtures, testScreens } from './testScreens';

const openMembers = async ({ page, openSignedIn }: ScreenTestFixtures) => {
  await openSignedIn('/send-an-invite');
  await page.getByRole('button', { name: 'Invite a loved one' }).click();
};

testScreens({
  'Invite a colleague': async ({ openSignedIn }) => {
    await openSignedIn('/send-an-invite');
  },
  'Share this link to help a colleague': async ({ openSignedIn }) => {
    await openSignedIn('/invite-a-colleague');
  },
  '1 seat available': openMembers,
  'All seats used': async (journey) => {
    const guest = {
      inviterId: 'person-maya',
      firstName: 'Maximiliana-Theodora',
      lastName: 'Donaudampfschifffahrtsgesellschaftsmann',
    };
    const deletionAt = new Date(Date.now() + 3 * 24 * 60 * 60 * 1000).toISOString();
    await journey.world.change({
      guests: [
        { ...guest, id: 'removed', status: 'REVOKED', deletionAt },
        ...['one', 'two', 'three'].map((id) => ({ ...guest, id, status: 'ACTIVATED' as const, deletionAt: null })),
      ],
    });
    await openMembers(journey);
  },
  'Remove Wren?': async (journey) => {
    await openMembers(journey);
    await journey.page.getByRole('button', { name: 'Remove Wren?' }).click();
  },
});
