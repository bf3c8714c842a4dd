// Tests stop the app's clock, or have it run faster.
const { Date, setTimeout } = globalThis;

/** In milliseconds. A busy machine has done it by then. */
const LONGEST = 10_000;

/** Fails when it doesn't happen, and says what didn't. */
export const waitUntil = async (what: string, hasHappened: () => boolean | Promise<boolean>) => {
  const end = Date.now() + LONGEST;
  while (!(await hasHappened())) {
    if (Date.now() > end) throw new Error(`Nothing came of waiting until ${what}.`);
    await new Promise((resolve) => setTimeout(resolve, 5));
  }
};
