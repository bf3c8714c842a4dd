export const getDayCardWidth = (windowWidth: number) => 0.85 * windowWidth;

/** The left and right padding of a day's card, added together. */
export const DAY_CARD_HORIZONTAL_PADDING = 44;
