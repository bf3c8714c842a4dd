export interface ChartPoint {
  /** Stands below the chart. */
  x: string;
  /** 0 where there's no value. */
  y: number;
}

/** Where the line runs: from the first value to the last, and straight on where some are missing between. */
export const bridgeGaps = (data: readonly ChartPoint[]) => {
  const known = data.flatMap(({ y }, position) => (y > 0 ? { position, y } : []));
  return known.flatMap((point, index) => {
    const next = known[index + 1];
    if (!next) return point;
    const distance = next.position - point.position;
    return Array.from({ length: distance }, (_, step) => ({
      position: point.position + step,
      y: point.y + ((next.y - point.y) * step) / distance,
    }));
  });
};
