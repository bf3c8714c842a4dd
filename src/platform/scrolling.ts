/** In milliseconds. Longer than a finger takes between two swipes. */
const REST = 500;

let scrolledAt = -Infinity;

/** Only a browser's lists tell: a phone moves its own beside the app's work. */
export const reportScrolling = () => {
  scrolledAt = performance.now();
};

/** Work that nobody waits for would hold up the frames now. */
export const isScrolling = () => performance.now() - scrolledAt < REST;
