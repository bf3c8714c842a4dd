let report = () => {};

/** What nobody sees waits for the first screen, which then comes sooner. */
export const firstPaint = new Promise<void>((resolve) => {
  report = resolve;
});

export const reportFirstPaint = () => report();

let standIns = 0;

/** Called for whatever stands in for the first screen. When the last of them has gone, the screen is painted. */
export const standInForFirstScreen = () => {
  standIns++;
  return () => {
    standIns--;
    // Only after a frame and a turn is the screen really there, unless another one stands in for it.
    requestAnimationFrame(() => setTimeout(() => standIns === 0 && report()));
  };
};

/** A start that never gets as far as its first screen must still be able to say why. */
export const PATIENCE = 5000;
