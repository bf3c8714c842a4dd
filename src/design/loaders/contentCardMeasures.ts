// In points. On a tablet more cards stand side by side, so they are narrower there.
export const CONTENT_CARD_IMAGE_WIDTH = 260;
export const CONTENT_CARD_IMAGE_WIDTH_TABLET = 220;
export const CONTENT_CARD_IMAGE_WIDTH_SMALL = 160;
export const CONTENT_CARD_IMAGE_HEIGHT = 102;
export const CONTENT_CARD_IMAGE_HEIGHT_TABLET = 124;

/** Taken off a grid column's width. */
export const CONTENT_CARD_PADDING_LANDSCAPE = 36;
export const CONTENT_CARD_PADDING_LANDSCAPE_TABLET = 72;
/** On both sides of a grid of cards. */
export const CONTENT_CARD_MARGIN_LANDSCAPE_TABLET = 108;

export const HERO_BANNER_IMAGE_WIDTH = 343;
export const HERO_BANNER_IMAGE_WIDTH_TABLET = 411;
export const HERO_BANNER_IMAGE_HEIGHT = 192;
export const HERO_BANNER_IMAGE_HEIGHT_TABLET = 230;

/** The drawings that stand in for a missing card picture. */
export const NUMBER_OF_WAVE_PERMUTATIONS = 12;
