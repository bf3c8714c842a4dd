/** Window sizes in points from which another layout applies. Tablets reach `S`, phones don't. */
export const Breakpoints = {
  XS: 375,
  S: 600,
  M: 900,
  L: 1200,
} as const;

export const BorderRadii = {
  radius4: 4,
  radius8: 8,
  radius12: 12,
  radius16: 16,
  radius20: 20,
} as const;
