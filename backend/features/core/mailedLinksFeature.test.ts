import { settings } from '../../content/settings';
import { sendGraphqlRequest as askWorld, origin } from '../../jest/sendGraphqlRequest';
import { createTestWorld, type TestWorld } from '../../testing';

let world: TestWorld;

beforeEach(async () => {
  world = await createTestWorld(origin);
});

const ask = async (field: string, kind = 'mutation') => {
  const { data, errors } = await askWorld(world, `${kind} { answer: ${field} }`);
  return errors ? errors[0].name : data.answer;
};

const openLastMail = async () => {
  const address = new URL((await world.mails()).at(-1)?.link ?? '');
  const [token = ''] = address.searchParams.values();
  return { host: address.host, token };
};

const quietfield = 'groupId: "organisation-quietfield"';
const login = (password: string, email = 'tomas@quietfield.example') =>
  ask(`login(email: "${email}", password: "${password}", ${quietfield}) { firstName }`);

test('accepts each password reset link only once', async () => {
  expect(await ask(`sendPasswordReset(email: " Tomas@quietfield.example", ${quietfield})`)).toBe(
    'tomas@quietfield.example',
  );
  const { token } = await openLastMail();
  const reset = () => ask(`resetPassword(passwordToken: "${token}", password: "new-River-9", ${quietfield})`);
  expect([await reset(), await reset()]).toEqual([true, 'NotFoundError']);
  expect(await login('slow-river-9')).toBe('InvalidCredentialsError');
  expect(await login('new-River-9')).toEqual({ firstName: 'Tomás' });
});

test('accepts each emailed sign-in link only once', async () => {
  const signIn = async () => {
    const { token } = await openLastMail();
    return () => ask(`loginWithToken(token: "${token}") { firstName }`);
  };
  const request = () => ask(`magicLogin(email: "tomas@quietfield.example", ${quietfield})`);
  await request();
  const open = await signIn();
  expect([await open(), await open()]).toEqual([{ firstName: 'Tomás' }, 'InvalidCredentialsError']);

  await world.change({ settings: { ...settings, linkLifetime: -1 } });
  await request();
  expect(await (await signIn())()).toBe('TokenExpiredError');
});

test('limits how often a user can request emails to the same address', async () => {
  const find = (email: string) => ask(`findTeam(email: "${email}")`, 'query');
  const answers = [];
  for (let request = 0; request < 6; request++) answers.push(await find('nobody@nowhere.example'));
  expect(answers).toEqual([true, true, true, true, true, 'RateLimitError']);
  expect(await world.mails()).toEqual([]);
  expect(await find('tomas@quietfield.example')).toBe(true);
  expect(await world.mails()).toMatchObject([{ text: expect.stringContaining('Quietfield'), link: null }]);
});

test('registers an employee who opens the link in the registration email', async () => {
  const verify = (id: string) =>
    ask(`verifyUserForRegistration(input: {
      organisation: { id: "organisation-quietfield" }
      registrationMethod: { type: CLOSED_EMPLOYEE_ID }
      user: { email: "kim@home.example", identifiers: [{ key: "EMPLOYEE_ID", value: "${id}" }] }
    }) { success }`);
  expect([await verify('1'), await verify('7001')]).toEqual([{ success: false }, { success: true }]);

  const { host, token } = await openLastMail();
  expect(host).toBe(`quietfield.tevoli.localhost:${new URL(origin).port}`);
  const appLink = `tevoli://quietfield.tevoli.localhost/register?registrationToken=${token}`;
  expect(await world.mails()).toMatchObject([{ appLink }]);
  const validate = () =>
    ask(`validateRegistrationSession(input: { registrationToken: "${token}" }) { result }`, 'query');
  expect(await validate()).toEqual({ result: 'VALID' });
  const confirmed = await ask(`confirmUserAccount(input: {
    registrationToken: "${token}", consentGiven: { explicitPrivacy: true }
    userData: { firstName: "Kim", lastName: "Moss", password: "Soft-rain-2" }
  }) { success }`);
  expect(confirmed).toEqual({ success: true });
  expect(await validate()).toEqual({ result: 'INVALID_OR_EXPIRED' });
  expect(await login('Soft-rain-2', 'kim@home.example')).toEqual({ firstName: 'Kim' });
});
