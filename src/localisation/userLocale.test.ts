import { joinWorld } from '../../backend/jest/joinWorld';
import { SecureStoreKey, secureSetItem } from '@/app/secureStorage';
import { startSession } from '@/Auth';
import { crashReports } from '@/platform/crashReports';
import { device } from '@/platform/device';
import { login } from '@/Services';

import { translationsReady } from './index';
import { updateDbUserLocaleIfNeeded } from './userLocale';

const signIn = async () => {
  const world = await joinWorld();
  const result = await login({
    emailAddress: 'maya@harbourpine.example',
    password: 'calm-waters-7',
    groupId: 'organisation-harbourpine',
  });
  if ('token' in result) await secureSetItem(SecureStoreKey.UserToken, result.token);
  await startSession('CREDENTIALS');
  return world;
};

/** Lets the service say something else of the person's language. */
const changeAnswer = (userLocale: { value: string } | null | undefined) => {
  const { fetch } = globalThis;
  globalThis.fetch = async (input, init) => {
    const response = await fetch(input, init);
    if (!String(init?.body).includes('userLocaleQuery')) return response;
    const { data } = (await response.json()) as { data: { user: object } };
    return Response.json({ data: { user: { ...data.user, userLocale } } });
  };
};

test.each([
  ['knows no language yet is told it', null, [{ userLocale: 'en-GB', userLocaleOriginal: 'en-NZ' }], 0],
  ['knows another one is told it', { value: 'fr-FR' }, [{ userLocale: 'en-GB', userLocaleOriginal: 'en-NZ' }], 0],
  ['knows it is told nothing', { value: 'en-GB' }, [], 0],
  ['leaves it out is told nothing and reported', undefined, [], 1],
])('a service that %s', async (_, known, told, reports) => {
  await translationsReady;
  jest.spyOn(device, 'preferredLocales').mockReturnValue(['en-NZ']);
  const report = jest.spyOn(crashReports, 'captureException').mockClear();
  const world = await signIn();
  changeAnswer(known);
  await updateDbUserLocaleIfNeeded();

  const entries = await world.journal();
  const inputs = entries.flatMap((entry) =>
    entry.kind === 'request' && entry.operation === 'updateUser' ? [entry.variables.userInput] : [],
  );
  expect(inputs).toEqual(told);
  expect(report).toHaveBeenCalledTimes(reports);
});
