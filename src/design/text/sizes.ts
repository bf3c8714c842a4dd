import { Breakpoints, FontWeights, type FontWeight } from '../tokens';

/** In points: the base size, and the sizes from the breakpoints `XS`, `S` and `M` on. */
export type Sizes = readonly (number | undefined)[];

const STEPS = [0, Breakpoints.XS, Breakpoints.S, Breakpoints.M];

/** An entry that is absent or zero leaves the one before it in force. The window's smaller side counts. */
export const pickSize = (sizes: Sizes, { width, height }: { width: number; height: number }) =>
  sizes.filter((size, index) => size && Math.min(width, height) >= (STEPS[index] ?? Infinity)).at(-1) ?? sizes[0];

/** Line heights follow the same ladder as the sizes. */
export const generateResponsiveLineHeights = (ratio: number, sizes: Sizes): Sizes =>
  sizes.map((size) => size && size * ratio);

interface Font {
  size?: number;
  weight?: FontWeight;
  isBoldTextEnabled: boolean;
}

/** Whoever asks the device for bold text gets it whatever the design says. */
export const createFontStyle = ({ size, weight, isBoldTextEnabled }: Font) => ({
  ...(weight && { fontWeight: isBoldTextEnabled ? FontWeights.fontWeight700 : weight }),
  ...(size && { fontSize: size }),
});
