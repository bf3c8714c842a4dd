import { Colors, staticPalette } from '../../tokens/colors';

const { aqua, kiwi, purple } = staticPalette;

/** These colours suit light and dark backgrounds. */
export const illustrationColors = {
  ink: Colors.neutralDark800,
  white: Colors.white,
  cream: '#fff4e3',
  brand: '#0b7a78',
  brandWarm: '#f0967c',
  backdrop: '#c9e6da',
  teal: aqua.aqua600,
  leaf: kiwi.kiwi500,
  leafDeep: kiwi.kiwi600,
  sun: '#f1c265',
  lilac: purple.purple400,
  violet: purple.purple600,
  hair: '#4a3430',
  hairDark: '#2b2a33',
  hairRed: '#b5613c',
  skinFair: '#f2c4a3',
  skinTan: '#d19a72',
  skinDeep: '#94624a',
} as const;
