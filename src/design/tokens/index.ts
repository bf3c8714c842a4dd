export { Colors, staticPalette } from './colors';
export { darkTheme } from './darkTheme';
export { BorderRadii, Breakpoints } from './layout';
export { lightTheme } from './lightTheme';
export { type FontWeight, ThemeType, type TokenTheme } from './tokenTheme';
export { FontFamilies, FontSizes, FontWeights, LineHeights } from './typography';
