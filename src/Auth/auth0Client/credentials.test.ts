import { crashReports } from '@/platform/crashReports';
import { productAnalytics } from '@/platform/productAnalytics';

import { getIsAuthenticated } from '../getIsAuthenticated';
import { logout, LogoutReason } from '../logout/logout';
import { startSession } from '../startSession';
import { getCurrentAccessToken, identityProvider, saveCredentials } from './credentials';

const credentials = { accessToken: 'access', idToken: 'id', refreshToken: 'refresh', tokenType: 'Bearer' };

const saveWithSecondsLeft = (seconds: number) =>
  saveCredentials({ ...credentials, expiresAt: Date.now() / 1000 + seconds });

const createAnswer = (status: number) => {
  const body = { access_token: 'renewed', id_token: 'id', refresh_token: 'next', expires_in: 3600 };
  return new Response(JSON.stringify(body), { status });
};

const answerRenewals = (status: number) =>
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => createAnswer(status)).mock.calls;

/** As the phones' client, which answers nobody else while it renews. */
const answerInTurn = () => {
  const { credentials: read } = identityProvider;
  let last: Promise<unknown> = Promise.resolve();
  jest.spyOn(identityProvider, 'credentials').mockImplementation((minimumSecondsLeft) => {
    const answer = last.then(() => read(minimumSecondsLeft));
    last = answer.catch(() => undefined);
    return answer;
  });
};

const readAtOnce = (times: number) => Promise.allSettled(Array.from({ length: times }, getCurrentAccessToken));

beforeEach(() => startSession('SSO'));
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('a token with enough life is handed out as it is', async () => {
  const renewals = answerRenewals(200);
  await saveWithSecondsLeft(901);
  expect(await getCurrentAccessToken()).toBe('access');
  expect(renewals).toHaveLength(0);
});

test('ten requests that find the token old make one renewal', async () => {
  const renewals = answerRenewals(200);
  await saveWithSecondsLeft(899);
  const answers = await readAtOnce(10);
  expect(new Set(answers.map((answer) => 'value' in answer && answer.value))).toEqual(new Set(['renewed']));
  expect(renewals).toHaveLength(1);
  expect(await identityProvider.credentials()).toMatchObject({ refreshToken: 'next' });
});

test('a refused renewal signs out once', async () => {
  answerRenewals(403);
  const track = jest.spyOn(productAnalytics, 'track');
  await saveWithSecondsLeft(0);
  expect(await readAtOnce(3)).toEqual(Array(3).fill({ status: 'fulfilled', value: undefined }));
  await new Promise((resolve) => setTimeout(resolve, 20));
  const reason = { logOutReason: 'sso-failed-silent-refresh', logOutForced: true };
  expect(track.mock.calls).toEqual([['logout-successful', reason]]);
  expect(await identityProvider.credentials()).toBeNull();
});

test('a refusal that comes when the person has left is none for the next one', async () => {
  let answer: (response: Response) => void = () => undefined;
  jest.spyOn(globalThis, 'fetch').mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  await saveWithSecondsLeft(0);
  const late = getCurrentAccessToken();
  await logout({ logOutReason: LogoutReason.DROPDOWN_CLICKED, logOutForced: false });
  await saveWithSecondsLeft(901);
  await startSession('SSO');
  answer(new Response('{}', { status: 403 }));
  expect(await late).toBeUndefined();
  expect(getIsAuthenticated()).toBe(true);
  expect(await getCurrentAccessToken()).toBe('access');
});

test('a renewal that fails on the way is reported and signs nobody out', async () => {
  answerRenewals(503);
  const report = jest.spyOn(crashReports, 'captureException');
  await saveWithSecondsLeft(0);
  await expect(getCurrentAccessToken()).rejects.toThrow('503');
  expect(report.mock.calls).toMatchObject([[{}, { extra: { function: 'getCurrentAccessToken' } }]]);
  await expect(identityProvider.credentials()).rejects.toThrow('503');
});

test('a token that is still good is handed out for as long as its renewal takes', async () => {
  jest.useFakeTimers();
  answerInTurn();
  let answer: (response: Response) => void = () => undefined;
  const renewals = jest.spyOn(globalThis, 'fetch').mockReturnValue(new Promise((resolve) => (answer = resolve)));
  await saveWithSecondsLeft(800);
  const answers = readAtOnce(3);
  await jest.advanceTimersByTimeAsync(3000);
  expect(await answers).toEqual(Array(3).fill({ status: 'fulfilled', value: 'access' }));
  await jest.advanceTimersByTimeAsync(20_000);
  expect(await getCurrentAccessToken()).toBe('access');

  answer(createAnswer(200));
  await jest.advanceTimersByTimeAsync(0);
  expect(await getCurrentAccessToken()).toBe('renewed');
  expect(renewals).toHaveBeenCalledTimes(1);
});

test.each([
  { secondsLeft: 800, answer: { status: 'fulfilled', value: 'access' } },
  { secondsLeft: 0, answer: { status: 'rejected' } },
])('with $secondsLeft s left, a provider that is down is asked ever more rarely', async ({ secondsLeft, answer }) => {
  jest.useFakeTimers();
  const renewals = answerRenewals(503);
  await saveWithSecondsLeft(secondsLeft);
  for (let time = 0; time < 12_000; time += 100) {
    expect(await readAtOnce(1)).toMatchObject([answer]);
    await jest.advanceTimersByTimeAsync(100);
  }
  expect(renewals).toHaveLength(4);
});
