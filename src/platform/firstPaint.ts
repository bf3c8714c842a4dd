let report = () => {};

/** What nobody sees waits for the first screen, which then comes sooner. */
export const firstPaint = new Promise<void>((resolve) => {
  report = resolve;
});

/** The splash tells it when it goes. */
export const reportFirstPaint = () => report();

/** A start that never gets as far as its first screen must still be able to say why. */
export const PATIENCE = 5000;
