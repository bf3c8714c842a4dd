export interface LineChartPoint {
  /** Label below the chart. */
  x: string;
  /** 0 for a missing value. */
  y: number;
}

/** Returns the points of the chart's line. Missing values between two known values are interpolated. */
export const interpolateMissingValues = (data: readonly LineChartPoint[]) => {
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
