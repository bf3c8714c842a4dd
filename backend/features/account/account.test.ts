import { sendGraphqlRequest as askWorld, logIn, origin } from '../../jest/sendGraphqlRequest';
import { createTestWorld, type TestWorld } from '../../testing';

let world: TestWorld;

beforeEach(async () => {
  world = await createTestWorld(origin);
});

const ask = async (query: string, token = '') => {
  const { data, errors } = await askWorld(world, query, { token });
  return errors ? errors[0].message : data;
};

const signIn = (email: string, password: string) => logIn(world, email, password);
const signInAsMaya = () => signIn('maya@harbourpine.example', 'calm-waters-7');
const signInAsTheo = () => signIn('theo@home.example', 'garden-gate-5');

test('refuses to restore a guest’s deleted account after the inviting employee has left', async () => {
  const token = await signInAsTheo();
  const isDeleted = async () => (await ask('{ user { deleted } }', token)).user.deleted;
  const restore = async () => (await ask('mutation { restoreUser { success } }', token)).restoreUser.success;
  expect(await isDeleted()).toBe(false);
  expect(await ask('mutation { deleteUser { success } }', token)).toEqual({ deleteUser: { success: true } });
  expect(await isDeleted()).toBe(true);
  expect([await restore(), await isDeleted()]).toEqual([true, false]);

  await ask('mutation { deleteUser { success } }', token);
  await world.change({ guests: [] });
  expect([await restore(), await isDeleted()]).toEqual([false, true]);
});

test('ends all earlier login sessions of a user who changes their password', async () => {
  const [phone, tablet] = [await signInAsMaya(), await signInAsMaya()];
  const change = (current: string) =>
    ask(
      `mutation { updateUserPassword(input: { currentPassword: "${current}", newPassword: "New-river-9" }) { token } }`,
      phone,
    );
  const isSignedIn = async (token: string) => (await ask('{ user { id } }', token)) !== 'UnauthorizedError';
  expect(await change('something else')).toBe('Incorrect current password');
  expect(await isSignedIn(tablet)).toBe(true);

  const { token } = (await change('calm-waters-7')).updateUserPassword;
  expect(await Promise.all([phone, tablet, token].map(isSignedIn))).toEqual([false, false, true]);
  expect(await signInAsMaya()).toBe('InvalidCredentialsError');
});

test('lets an employee remove only the guests whom they have invited', async () => {
  const token = await signInAsMaya();
  const listGuests = async () => {
    const { invitationTokenAndUsage } = await ask(
      '{ invitationTokenAndUsage { entitlement shareableTokenId invitees { id status deletionAt } } }',
      token,
    );
    return invitationTokenAndUsage;
  };
  const revoke = async (guestId: string, by = token) => {
    const answer = await ask(
      `mutation { revokeInvitationForInvitee(input: { inviteeId: "${guestId}" }) { tokenIsRevoked } }`,
      by,
    );
    return answer.revokeInvitationForInvitee.tokenIsRevoked;
  };
  const priya = await signIn('priya@harbourpine.example', 'open-window-2');
  expect([await revoke('person-wren', priya), await revoke('person-wren')]).toEqual([false, true]);
  expect(await listGuests()).toMatchObject({
    entitlement: 4,
    invitees: [
      { status: 'ACTIVATED', deletionAt: null },
      { status: 'REVOKED', deletionAt: expect.any(String) },
      { status: 'REVOKED', deletionAt: expect.any(String) },
    ],
  });
});
