export interface Band {
  name: string | null;
  lower: number;
  upper: number;
}

type Answer = readonly ({ [Field in keyof Band]: Band[Field] | null } | null)[] | null | undefined;

/** The service's list may hold gaps. */
export const readBands = (answer: Answer): Band[] =>
  (answer ?? []).flatMap((band) =>
    band && band.lower !== null && band.upper !== null
      ? [{ name: band.name, lower: band.lower, upper: band.upper }]
      : [],
  );

/**
 * The place of the band that a score belongs to, and how far up in it the score lies, from 0 to 1. On a bound the higher
 * band counts, and beyond all of them the nearest.
 */
export const findBand = (bands: readonly Band[], score: number) => {
  const index = Math.max(
    0,
    bands.findLastIndex(({ lower }) => score >= lower),
  );
  const band = bands[index];
  if (!band) return undefined;
  const height = (score - band.lower) / (band.upper - band.lower);
  return { index, height: Math.min(1, Math.max(0, height)) };
};

/** For its colour and its name. */
export const getLevel = (index: number, count: number) => {
  if (index === 0) return 'low';
  return index === count - 1 ? 'high' : 'mid';
};
