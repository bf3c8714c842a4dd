interface TilePosition {
  index: number;
  /** Shows at most two columns on phones. */
  twoCategoryColumns?: boolean;
  /** Width of the longest word in the grid. The grid has fewer columns if this word would need a line break. */
  longestWordWidth?: number;
}

export const TILE_PADDING = 4;
const MAX_TILE_WIDTH = 220;

const getColumnWidth = (windowWidth: number, columns: number) =>
  Math.floor((windowWidth - 32 - 12 * (columns - 1)) / columns);

export const getCategoryTileLayout = (
  windowWidth: number,
  { index, twoCategoryColumns = false, longestWordWidth = 0 }: TilePosition,
) => {
  const maxColumns = (windowWidth > 375 && !twoCategoryColumns) || windowWidth >= 600 ? 3 : 2;
  // Adds one point, because browsers round the measured width of the word.
  const minWidth = longestWordWidth + 2 * TILE_PADDING + 1;
  const columns = [3, 2].find((count) => count <= maxColumns && getColumnWidth(windowWidth, count) >= minWidth);
  if (!columns) return { width: getColumnWidth(windowWidth, 1) };

  const width = Math.min(getColumnWidth(windowWidth, columns), Math.max(MAX_TILE_WIDTH, minWidth));
  if (columns === 3 && index % 3 === 1) return { width, marginHorizontal: 12 };
  if (columns === 2 && index % 2 === 0) return { width, marginRight: 12 };
  // A wide window has room for four tiles in a row. The third tile's margin fills the rest of the row, so that the
  // fourth tile starts a new one.
  const spaceBesideFourTiles = windowWidth - 4 * width - 24;
  if (index % 3 === 2 && spaceBesideFourTiles > 0) return { width, marginRight: spaceBesideFourTiles };
  return { width };
};
