/**
 * The user counts as scrolling until this time has passed without a scroll event. Longer than the pause between two
 * swipes.
 */
const PAUSE_MS = 500;

let lastScrollTime = -Infinity;

/** Call this for each scroll event in a browser. Phones don't need it, because they scroll on a separate thread. */
export const updateLastScrollTime = () => {
  lastScrollTime = performance.now();
};

/**
 * Whether the user is scrolling in a browser. Less urgent work should wait, because it would make scrolling stutter.
 */
export const isScrolling = () => performance.now() - lastScrollTime < PAUSE_MS;
