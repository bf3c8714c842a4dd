import { readAgain, signIn } from '../../../../backend/jest/converse';
import { hurry, seconds } from '../../../../backend/jest/hurry';
import type { Fault } from '../../../../backend/testing';

import { createConversation } from '../../state/conversation';
import { createClearing } from './createClearing';

let stopHurrying = () => {};

afterEach(() => stopHurrying());

test.each<[string, Fault, boolean]>([
  ['is refused', { status: 500 }, false],
  ['is cut off after it was done', { cut: true }, true],
  ['comes late', { slow: seconds(12) }, true],
  ['comes too late', { slow: seconds(29), status: 504 }, false],
])('a clearing whose answer %s is told as what it is', async (_name, fault, isDone) => {
  const world = await signIn('maya');
  await world.setFaults({ operation: 'POST /conversation/clear', ...fault });
  stopHurrying = hurry();
  const clear = createClearing();
  const { signal } = createConversation().begin();
  expect(await clear(signal).catch(() => false)).toBe(isDone);
  expect(await readAgain()).toHaveLength(isDone ? 0 : 20);

  await world.setFaults();
  expect(await clear(signal)).toBe(true);
  expect(await readAgain()).toHaveLength(0);
});
