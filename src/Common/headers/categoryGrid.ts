interface Place {
  index: number;
  /** Keeps a phone at two columns. */
  twoCategoryColumns?: boolean;
}

const LARGEST_TILE = 220;
const FOUR_TILES = 4 * LARGEST_TILE + 24;

/** The measures of a tile in the wrapping rows of categories. */
export const getTileLayout = (windowWidth: number, { index, twoCategoryColumns = false }: Place) => {
  const isInThrees = (windowWidth > 375 && !twoCategoryColumns) || windowWidth >= 600;
  const width = Math.min(LARGEST_TILE, Math.floor(isInThrees ? (windowWidth - 56) / 3 : (windowWidth - 44) / 2));

  if (isInThrees && index % 3 === 1) return { width, marginHorizontal: 12 };
  if (!isInThrees && index % 2 === 0) return { width, marginRight: 12 };
  // Leaves no room for a fourth one, and takes none from the third.
  if (windowWidth > FOUR_TILES && index % 3 === 2) return { width, marginRight: windowWidth - FOUR_TILES };
  return { width };
};
