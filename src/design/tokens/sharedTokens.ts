import { BorderRadii, Breakpoints } from './layout';
import type { TokenTheme } from './tokenTheme';
import { FontFamilies, FontSizes, FontWeights, LineHeights } from './typography';

export const typography: TokenTheme['typography'] = {
  fontSizes: FontSizes,
  fontWeights: {
    regular: FontWeights.fontWeight400,
    medium: FontWeights.fontWeight500,
    semiBold: '600',
    bold: FontWeights.fontWeight700,
  },
  lineHeights: LineHeights,
  fontFamilies: FontFamilies,
};

export const layout: TokenTheme['layout'] = { breakpoints: Breakpoints, borderRadii: BorderRadii };

export const createSurfaceColors = (backgroundColor: string, textColor: string, borderColor = backgroundColor) => ({
  backgroundColor,
  borderColor,
  textColor,
});
