export const FontSizes = {
  fontSize8: 8,
  fontSize10: 10,
  fontSize12: 12,
  fontSize14: 14,
  fontSize16: 16,
  fontSize18: 18,
  fontSize20: 20,
  fontSize22: 22,
  fontSize24: 24,
  fontSize26: 26,
  fontSize28: 28,
  fontSize32: 32,
  fontSize40: 40,
  fontSize48: 48,
  fontSize56: 56,
  fontSize64: 64,
  fontSize96: 96,
  fontSize112: 112,
  fontSize140: 140,
} as const;

export const FontWeights = {
  fontWeight400: '400',
  fontWeight500: '500',
  fontWeight700: '700',
} as const;

export const LineHeights = {
  lineHeight12: 12,
  lineHeight16: 16,
  lineHeight20: 20,
  lineHeight24: 24,
} as const;

/** The names under which the font files are registered. */
export const FontFamilies = {
  Inter: 'Inter',
  FeatureText: 'FeatureTextApp-Regular',
  National: 'National2Compressed-Extrabold',
  Mono: 'IBMPlexMono-Regular',
} as const;
