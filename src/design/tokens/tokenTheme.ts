import type { staticPalette } from './colors';
import type { BorderRadii, Breakpoints } from './layout';
import type { FontFamilies, FontSizes, FontWeights, LineHeights } from './typography';

export const ThemeType = {
  LIGHT_THEME: 'light-theme',
  DARK_THEME: 'dark-theme',
} as const;

export type ThemeType = (typeof ThemeType)[keyof typeof ThemeType];

type Palette<Name extends string> = Record<Name, string>;
type Surface = Palette<'backgroundColor' | 'borderColor' | 'textColor'>;
type Status = 'error' | 'info' | 'success' | 'warning';

export interface TokenTheme {
  id: ThemeType;
  colors: {
    text: Palette<'primary' | 'secondary' | 'inverse' | 'link' | 'error' | 'placeholder' | 'disabled'>;
    background: Palette<
      'primary' | 'secondary' | 'card' | 'cardHover' | 'input' | 'inverse' | 'skeleton' | 'disabled' | 'danger' | Status
    >;
    border: Palette<'primary' | 'secondary' | Status>;
    /** The accent colour. White text is readable on it in both themes. */
    primary: string;
    boxShadow: string;
    brand: Palette<'primary' | 'logo'>;
    /** Used for dialogs and bottom sheets. */
    sheet: Palette<'background'>;
    staticPalette: typeof staticPalette;
  };
  button: {
    borderWidth: number;
    borderRadius: { default: number };
    primary: {
      default: Surface;
      disabled: Surface;
      onDark: { default: Surface; disabled: Palette<'textColor'> };
      danger: { default: Surface; disabled: Surface };
    };
    secondary: {
      default: Surface & { active: Palette<'backgroundColor'> };
      onDark: { default: Surface };
    };
    text: Record<'default' | 'destructive', Palette<'backgroundColor' | 'textColor'>>;
  };
  typography: {
    fontSizes: typeof FontSizes;
    fontWeights: Record<'regular' | 'medium' | 'semiBold' | 'bold', FontWeight>;
    lineHeights: typeof LineHeights;
    fontFamilies: typeof FontFamilies;
  };
  layout: {
    breakpoints: typeof Breakpoints;
    borderRadii: typeof BorderRadii;
  };
}

export type FontWeight = (typeof FontWeights)[keyof typeof FontWeights] | '600';
