import { device } from '@/platform/device';

import { getHitSlopForSize, isWiderAndTallerThan, isWiderThanM, isWiderThanXS } from '.';

const resizeTo = (width: number, height: number) =>
  jest.spyOn(device.windowSize, 'current').mockReturnValue({ width, height });

afterEach(() => jest.restoreAllMocks());

test('keeps the tablet layout when the user rotates the device', () => {
  for (const [width, height] of [
    [950, 600],
    [600, 950],
  ] as const) {
    resizeTo(width, height);
    expect(['XS', 'S', 'M', 'L', 'toString'].filter(isWiderAndTallerThan)).toEqual(['XS', 'S']);
    expect(isWiderThanM()).toBe(width === 950);
    expect(isWiderThanXS()).toBe(true);
  }
});

test.each([
  [40, 20, 4, 14],
  [47, 47, 1, 1],
  [48, 60, 0, 0],
])('extends a small control’s touch area to 48 points: %d × %d', (width, height, horizontal, vertical) => {
  expect(getHitSlopForSize({ width, height })).toEqual({
    left: horizontal,
    right: horizontal,
    top: vertical,
    bottom: vertical,
  });
});
