import { beginPress, expectAnyPress, getShield, movePress, pressKey, shieldFromQuickPress } from './quickPresses';

const button = { pageX: 100, pageY: 700 };
const beside = { pageX: 120, pageY: 690 };
const elsewhere = { pageX: 100, pageY: 100 };

beforeEach(() => {
  jest.useFakeTimers();
  // Whatever was pressed before is over.
  pressKey('Tab');
});
afterEach(() => jest.runAllTimers());

test.each([
  ['a finger at the same place', () => beginPress(button), () => beginPress(beside), 500],
  ['a key', () => pressKey('Enter'), () => pressKey(' '), 500],
  ['a finger on its way to what has gone', expectAnyPress, () => beginPress(elsewhere), 800],
])('what has just come doesn’t answer to %s', (_name, first, second, duration) => {
  first();
  expect(getShield()).toBeUndefined();
  shieldFromQuickPress();
  jest.advanceTimersByTime(duration - 1);
  expect(second()).toBe(false);
  jest.advanceTimersByTime(1);
  expect(second()).toBe(true);
});

test('a press at the edge of the last one’s shield has a shield of its own', () => {
  const edge = { pageX: 130, pageY: 700 };
  beginPress(button);
  shieldFromQuickPress();
  beginPress(edge);
  shieldFromQuickPress();
  expect(getShield()).toEqual(edge);
});

test.each([
  ['another place', () => beginPress(button), () => beginPress(elsewhere)],
  ['a key after a finger', () => beginPress(button), () => pressKey('Enter')],
  ['a key for something else', () => pressKey('Enter'), () => pressKey('Tab') && pressKey('Enter')],
  ['a swipe that goes on', () => beginPress(button) && movePress(elsewhere), () => beginPress(button)],
])('%s counts at once', (_name, first, second) => {
  first();
  shieldFromQuickPress();
  expect(second()).toBe(true);
});
