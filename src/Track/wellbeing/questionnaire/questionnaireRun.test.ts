import { endSession } from '@/state/session';

import { openRun } from './questionnaireRun';

test('a run goes on until the next day, or until somebody else comes', () => {
  const run = openRun();
  expect(openRun()).toBe(run);
  const tomorrow = Date.now() + 24 * 60 * 60 * 1000;
  jest.spyOn(Date, 'now').mockReturnValue(tomorrow);
  const next = openRun();
  expect(next).not.toBe(run);
  expect(openRun()).toBe(next);
  endSession();
  expect(openRun()).not.toBe(next);
});
