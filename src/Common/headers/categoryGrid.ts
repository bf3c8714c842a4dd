interface Place {
  index: number;
  /** Keeps a phone at two columns. */
  twoCategoryColumns?: boolean;
}

const LARGEST_TILE = 220;

/** The measures of a tile in the wrapping rows of categories. */
export const getTileLayout = (windowWidth: number, { index, twoCategoryColumns = false }: Place) => {
  const isInThrees = (windowWidth > 375 && !twoCategoryColumns) || windowWidth >= 600;
  const width = Math.min(LARGEST_TILE, Math.floor(isInThrees ? (windowWidth - 56) / 3 : (windowWidth - 44) / 2));

  if (isInThrees && (index === 1 || index === 4)) return { width, marginHorizontal: 12 };
  if (!isInThrees && (index === 0 || index === 2 || index === 4)) return { width, marginRight: 12 };
  // Leaves no room for a fourth one.
  if (windowWidth >= 904 && index === 2) return { width, marginRight: LARGEST_TILE };
  return { width };
};
