import { useFontScale, useRespondToMinDimension, useWindow } from '@/design/responsive';

export type CardSize = 'large' | 'small';

/** Whether a title and a button have no room beside each other. */
export const useIsHeadingNarrow = () => useWindow().width < 340 * useFontScale();

/** What a row of cards takes at least, so that the page stays where it is when they come. Most titles have two lines. */
export const useRowHeight = (cardSize: CardSize) => {
  const picture = useRespondToMinDimension({ small: 90, large: 146 }, { S: { small: 90, large: 124 } });
  const padding = useRespondToMinDimension(36, { S: 56 });
  const fontScale = useFontScale();
  // Large text needs more lines in a narrow card.
  const lines = cardSize === 'small' ? Math.max(1, 0.86 * fontScale) : 1;

  return padding + picture[cardSize] + 22 + 55 * fontScale * lines;
};

/** That of a title with a button beside it, or below. */
export const useHeadingHeight = (displayInColumn = false) => {
  const fontScale = useFontScale();
  return displayInColumn ? 22 + 39 * fontScale : 32 * fontScale;
};
