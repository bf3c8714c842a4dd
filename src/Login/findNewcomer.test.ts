import { appLife } from '@/platform/appLife';
import { crashReports } from '@/platform/crashReports';

import { findNewcomer } from './findNewcomer';

const listeners = new Set<(life: 'background' | 'active') => void>();
jest.spyOn(appLife, 'onChange').mockImplementation((listener) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
});
const report = jest.spyOn(crashReports, 'captureException').mockImplementation();

/** The person takes the phone out again. */
const returnToApp = async () => {
  await new Promise((resolve) => setTimeout(resolve));
  for (const life of ['background', 'active'] as const) listeners.forEach((tell) => tell(life));
};

test('whoever signed in on a bad line is asked for with each return to the app, until they are known or have left', async () => {
  const find = jest
    .fn(async () => 'Maya')
    .mockRejectedValueOnce(new Error('1'))
    .mockRejectedValueOnce(new Error('2'));
  const found = findNewcomer(new AbortController().signal, find);
  await returnToApp();
  await returnToApp();
  expect(await found).toBe('Maya');
  expect(report).toHaveBeenCalledTimes(1);

  const session = new AbortController();
  const findNobody = jest.fn(() => Promise.reject(new Error('No connection')));
  const nobody = findNewcomer(session.signal, findNobody);
  await returnToApp();
  session.abort();
  expect(await nobody).toBeUndefined();
  await returnToApp();
  expect(findNobody).toHaveBeenCalledTimes(2);
  expect(listeners.size).toBe(0);
});
