export interface ScoreBand {
  name: string | null;
  lower: number;
  upper: number;
}

type BandsResponse = readonly ({ [Field in keyof ScoreBand]: ScoreBand[Field] | null } | null)[] | null | undefined;

export const readScoreBands = (response: BandsResponse): ScoreBand[] =>
  (response ?? []).flatMap((band) =>
    band && band.lower !== null && band.upper !== null
      ? [{ name: band.name, lower: band.lower, upper: band.upper }]
      : [],
  );

/**
 * Returns the index of the band that contains the score, and the relative position of the score within the band, from 0
 * to 1. A score on a boundary belongs to the higher band.
 */
export const findScoreBand = (bands: readonly ScoreBand[], score: number) => {
  const index = Math.max(
    0,
    bands.findLastIndex(({ lower }) => score >= lower),
  );
  const band = bands[index];
  if (!band) return undefined;
  const relativePosition = (score - band.lower) / (band.upper - band.lower);
  return { index, relativePosition: Math.min(1, Math.max(0, relativePosition)) };
};

/** Returns the level of a score band, which determines the band's colour and name. `bandIndex` 0 is the lowest band. */
export const getScoreBandLevel = (bandIndex: number, bandCount: number) => {
  if (bandIndex === 0) return 'low';
  return bandIndex === bandCount - 1 ? 'high' : 'mid';
};
