/** Of a day among its neighbours, in points. */
export const getDayWidth = (windowWidth: number) => 0.85 * windowWidth;

/** What lies between the edges of a day and the content of its card, on both sides together. */
export const DAY_SIDES = 44;
