import { openConversation, readAgain, signIn } from '../../../../backend/jest/converse';
import { hurry, seconds } from '../../../../backend/jest/hurry';
import type { Fault } from '../../../../backend/testing';
import { endSession } from '@/state/session';

import { clearings } from './forgetConversation';

let stopHurrying = () => {};

afterEach(() => {
  stopHurrying();
  endSession();
});

test.each<[string, Fault, boolean]>([
  ['is refused', { status: 500 }, false],
  ['is cut off after it was done', { cut: true }, true],
  ['comes late', { slow: seconds(12) }, true],
  ['is lost on the way', { status: 502, times: 1 }, true],
])('a clearing whose answer %s is told as what it is', async (_name, fault, isDone) => {
  const world = await signIn('maya');
  const { conversation, history } = openConversation();
  await history.load();
  const clearing = {
    signal: conversation.begin().signal,
    messages: conversation.read().messages,
    onForgotten: () => {},
  };
  await world.setFaults({ operation: 'POST /conversation/clear', ...fault });
  stopHurrying = hurry();
  expect(await clearings.send(clearing).catch(() => false)).toBe(isDone);
  // Or a busy machine would seem too slow to read it.
  stopHurrying();
  expect(await readAgain()).toHaveLength(isDone ? 0 : 20);

  await world.setFaults();
  expect(await clearings.send(clearing)).toBe(true);
  expect(await readAgain()).toHaveLength(0);
});
