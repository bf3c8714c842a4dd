import { Colors } from '../tokens';
import {
  adjustBrightness,
  getDarkAccessoryColor,
  getFocusColor,
  rgba,
  setBrightness,
  setSaturation,
  toHex,
  toHSV,
} from './colorUtilities';

test.each([
  ['#ff0000', [0, 100, 100]],
  ['#00ff00', [120, 100, 100]],
  ['#0000ff', [240, 100, 100]],
  ['#808080', [0, 0, 50.2]],
  ['#000000', [0, 0, 0]],
  ['#2c4a49', [178, 40.5, 29]],
])('converts a colour from hex to HSV and back: %s', (color, expected) => {
  toHSV(color).forEach((part, index) => expect(part).toBeCloseTo(expected[index]!, 0));
  expect(toHex(toHSV(color))).toBe(color);
});

test('changes the brightness, saturation and opacity of a colour', () => {
  expect(adjustBrightness(0.1, [20, 30, 40])).toEqual([20, 30, 50]);
  expect(adjustBrightness(0.1)([20, 30, 40])).toEqual([20, 30, 50]);
  expect(setBrightness(0.5)([20, 30, 40])).toEqual([20, 30, 50]);
  expect(setSaturation(0.5)([20, 30, 40])).toEqual([20, 50, 40]);
  expect(rgba('#2c4a49', 0.5)).toBe('rgba(44, 74, 73, 0.5)');
});

test('darkens a colour by 20 percent, but not beyond black', () => {
  expect(getDarkAccessoryColor('#ffffff')).toBe('#cccccc');
  expect(getDarkAccessoryColor('#202020')).toBe('#000000');
});

test('returns a different colour for a surface while it is pressed', () => {
  for (const color of [...Object.values(Colors), 'transparent']) expect(getFocusColor(color)).not.toBe(color);
});
