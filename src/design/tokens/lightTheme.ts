import { staticPalette } from './colors';
import { createSurfaceColors, layout, typography } from './sharedTokens';
import { ThemeType, type TokenTheme } from './tokenTheme';

const { aqua, blue, green, red, orange, white, transparent } = staticPalette;

const paper = '#fff9ef';
const ink = '#263432';
const faintInk = '#55625f';
const line = '#e6dccb';
const disabled = createSurfaceColors('#efe7db', '#636a65');
const accent = aqua.aqua700;

export const lightTheme: TokenTheme = {
  id: ThemeType.LIGHT_THEME,
  colors: {
    text: {
      primary: ink,
      secondary: faintInk,
      inverse: white,
      link: accent,
      error: '#a8322d',
      placeholder: faintInk,
      disabled: disabled.textColor,
    },
    background: {
      primary: paper,
      secondary: '#f7eedf',
      card: white,
      cardHover: '#fdf4e6',
      input: white,
      inverse: ink,
      skeleton: '#efe6d7',
      disabled: disabled.backgroundColor,
      danger: '#a8322d',
      error: red.red100,
      info: blue.blue100,
      success: green.green100,
      warning: orange.orange100,
    },
    border: {
      primary: line,
      secondary: '#8b918b',
      error: '#a8322d',
      info: blue.blue600,
      success: green.green600,
      warning: orange.orange600,
    },
    primary: accent,
    boxShadow: 'rgba(38, 52, 50, 0.16)',
    brand: { primary: accent, logo: accent },
    sheet: { background: white },
    staticPalette,
  },
  button: {
    borderWidth: 1,
    borderRadius: { default: 24 },
    primary: {
      default: createSurfaceColors(accent, white),
      disabled,
      onDark: { default: createSurfaceColors(white, ink), disabled: { textColor: disabled.textColor } },
      danger: { default: createSurfaceColors('#a8322d', white), disabled },
    },
    secondary: {
      default: { ...createSurfaceColors(transparent, accent, accent), active: { backgroundColor: aqua.aqua100 } },
      onDark: { default: createSurfaceColors(transparent, white, white) },
    },
    text: {
      default: { backgroundColor: transparent, textColor: accent },
      destructive: { backgroundColor: transparent, textColor: '#a8322d' },
    },
  },
  typography,
  layout,
};
