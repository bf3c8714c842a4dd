import { beginPress, expectAnyPress, movePress, pressKey, shieldFromQuickPress, shieldSamePlace } from './quickPresses';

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
  expect(second()).toBe(true);
  first();
  shieldFromQuickPress();
  jest.advanceTimersByTime(duration - 1);
  expect(second()).toBe(false);
  jest.advanceTimersByTime(1);
  expect(second()).toBe(true);
});

test('a press at the edge of the last one’s shield has a shield of its own', () => {
  beginPress(button);
  shieldFromQuickPress();
  beginPress({ pageX: 130, pageY: 700 });
  shieldFromQuickPress();
  expect(beginPress({ pageX: 160, pageY: 700 })).toBe(false);
});

test('what goes by itself keeps a press from its place, and from no other', () => {
  beginPress(button);
  const tellEnd = shieldSamePlace();
  beginPress(elsewhere);
  tellEnd();
  expect(beginPress(elsewhere)).toBe(true);
  beginPress(beside);
  tellEnd();
  expect(beginPress(button)).toBe(false);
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
