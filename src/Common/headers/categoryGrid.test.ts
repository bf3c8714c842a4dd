import { getCategoryTileLayout } from './categoryGrid';

test.each([
  [375, { index: 0 }, { width: 165, marginRight: 12 }],
  [375, { index: 1 }, { width: 165 }],
  [376, { index: 1 }, { width: 106, marginHorizontal: 12 }],
  [376, { index: 4, twoCategoryColumns: true }, { width: 166, marginRight: 12 }],
  [600, { index: 0, twoCategoryColumns: true }, { width: 181 }],
  [375, { index: 6 }, { width: 165, marginRight: 12 }],
  [844, { index: 7 }, { width: 220, marginHorizontal: 12 }],
  [904, { index: 2 }, { width: 220 }],
  [1366, { index: 5 }, { width: 220, marginRight: 462 }],
  [390, { index: 2, longestWordWidth: 157 }, { width: 173, marginRight: 12 }],
  [360, { index: 2, longestWordWidth: 157 }, { width: 328 }],
  [834, { index: 1, longestWordWidth: 320 }, { width: 329 }],
  [1366, { index: 2, longestWordWidth: 320 }, { width: 329, marginRight: 26 }],
])('calculates the layout of a category tile: window width %i, tile %o, layout %o', (width, tile, layout) => {
  expect(getCategoryTileLayout(width, tile)).toEqual(layout);
});
