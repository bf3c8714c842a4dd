import type { PropsWithChildren } from 'react';

import { useColorSchemeService } from '@/design/ColorSchemeService';
import { defaultDarkTheme, defaultTheme, ThemeProvider } from '@/design/theme';

export const ThemeProviderWithUserThemePreference = ({ children }: PropsWithChildren) => {
  const { preferredColorScheme, systemColorScheme } = useColorSchemeService();
  const colorScheme = preferredColorScheme === 'system' ? systemColorScheme : preferredColorScheme;

  return <ThemeProvider theme={colorScheme === 'dark' ? defaultDarkTheme : defaultTheme}>{children}</ThemeProvider>;
};
