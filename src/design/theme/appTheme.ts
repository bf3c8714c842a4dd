import { Colors, darkTheme, FontFamilies, lightTheme, ThemeType, type TokenTheme } from '../tokens';

const GridColumns = { mobile: 4, tablet: 8, desktop: 12 } as const;
const GridGutters = { mobile: 16, tablet: 24 } as const;
const GridMargins = { mobile: 16, tablet: 36, desktop: 52 } as const;

const zIndex = { modal: 5000, overlay: 4000, dropdown: 3000, header: 2000, footer: 1000 } as const;

const todayHeaderLightMode = [
  Colors.fuchsia500,
  Colors.blue400,
  Colors.orange500,
  Colors.kiwi400,
  Colors.salmon500,
] as const;
const todayHeaderDarkMode = [
  Colors.fuchsia800,
  Colors.blue800,
  Colors.orange700,
  Colors.kiwi800,
  Colors.salmon600,
] as const;

const buildTheme = (tokens: TokenTheme) => {
  const isDark = tokens.id === ThemeType.DARK_THEME;
  return {
    ...tokens,
    borderRadius: 4,
    grid: { columns: GridColumns, gutters: GridGutters, margins: GridMargins },
    zIndex,
    typography: {
      ...tokens.typography,
      headingText: { fontFamily: FontFamilies.Inter },
      bodyText: { fontFamily: FontFamilies.Inter },
      featureText: { fontFamily: FontFamilies.FeatureText },
      nationalText: { fontFamily: FontFamilies.National },
      monoText: { fontFamily: FontFamilies.Mono },
    },
    colors: {
      ...tokens.colors,
      index: { bands: { low: Colors.orange600, mid: Colors.blue500, high: Colors.kiwi500 } },
      mood: {
        saddest: Colors.orange600,
        sadder: Colors.orange500,
        sad: Colors.orange300,
        neutral: Colors.sky500,
        happy: Colors.kiwi400,
        happier: Colors.kiwi500,
        happiest: Colors.kiwi600,
      },
      toast: { backgroundColor: Colors.scarpa, textColor: Colors.white },
      navigation: { muted: isDark ? Colors.neutralDark800 : Colors.dawnPink },
      assistant: {
        message: { user: { background: isDark ? Colors.neutralLight200 : Colors.neutralDark200 } },
        input: { background: isDark ? Colors.neutralLight300 : Colors.white },
      },
      today: { header: { backgroundColors: isDark ? todayHeaderDarkMode : todayHeaderLightMode } },
    },
  };
};

export type AppTheme = ReturnType<typeof buildTheme>;

export const defaultTheme = buildTheme(lightTheme);

export const defaultDarkTheme = buildTheme(darkTheme);
