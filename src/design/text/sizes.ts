import { Breakpoints, FontWeights, type FontWeight } from '../tokens';

/**
 * Font sizes or line heights in points. The first one is for the smallest windows. The others apply from the
 * breakpoints `XS`, `S` and `M`.
 */
export type ResponsiveSizes = readonly (number | undefined)[];

const STEPS = [0, Breakpoints.XS, Breakpoints.S, Breakpoints.M];

/** Returns the size that applies to the window. If an entry is missing or 0, the previous entry applies. */
export const getSizeForWindow = (sizes: ResponsiveSizes, { width, height }: { width: number; height: number }) =>
  sizes.filter((size, index) => size && Math.min(width, height) >= (STEPS[index] ?? Infinity)).at(-1) ?? sizes[0];

export const generateResponsiveLineHeights = (ratio: number, sizes: ResponsiveSizes): ResponsiveSizes =>
  sizes.map((size) => size && size * ratio);

interface Font {
  size?: number;
  weight?: FontWeight;
  isBoldTextEnabled: boolean;
}

/** Makes the text bold if the user has enabled bold text on the device. */
export const createFontStyle = ({ size, weight, isBoldTextEnabled }: Font) => ({
  ...(weight && { fontWeight: isBoldTextEnabled ? FontWeights.fontWeight700 : weight }),
  ...(size && { fontSize: size }),
});
