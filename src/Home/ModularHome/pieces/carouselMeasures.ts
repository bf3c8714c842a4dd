import { PixelRatio } from 'react-native';

import { useRespondToMinDimension, useWindow } from '@/design/responsive';

export type CardSize = 'large' | 'small';

/** Whether a title and a button have no room beside each other. */
export const useIsHeadingNarrow = () => useWindow().width < 340 * PixelRatio.getFontScale();

/** What a row of cards takes at least, so that the page stays where it is when they come. Most titles have two lines. */
export const useRowHeight = (cardSize: CardSize) => {
  const picture = useRespondToMinDimension({ small: 90, large: 146 }, { S: { small: 90, large: 124 } });
  const padding = useRespondToMinDimension(36, { S: 56 });

  return padding + picture[cardSize] + 22 + 55 * PixelRatio.getFontScale();
};

/** That of a title with a button beside it, or below. */
export const getHeadingHeight = (displayInColumn = false) => (displayInColumn ? 61 : 32) * PixelRatio.getFontScale();
