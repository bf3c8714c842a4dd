export const SwipeDirection = { forward: 'forward', backward: 'backward' } as const;

/** What analytics are told of a move from one slide to another. */
export const describeSwipe = (titles: readonly string[], from: number, to: number) => ({
  carouselName: 'getting-started',
  direction: to > from ? SwipeDirection.forward : SwipeDirection.backward,
  currentSlide: titles[to],
  currentSlidePosition: to + 1,
  remainingSlides: titles.length - (to + 1),
  maxSlides: titles.length,
  previousSlide: titles[from],
});
