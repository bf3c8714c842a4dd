import { useEffect } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';

import { ColorSchemeServiceProvider } from '@/design/ColorSchemeService';
import { splashScreen } from '@/platform/splashScreen';
import { StateProvider } from '@/state';

import { AppStatusBar } from './AppStatusBar';
import { AppContainer } from './navigation/AppContainer';
import { loadFirstScreen } from './navigation/RootNavigatorScreen';
import { ThemeProviderWithUserThemePreference } from './ThemeProviderWithUserThemePreference';
import { useInitializeApp } from './useInitializeApp';

splashScreen.hold();

export const App = () => {
  const isInitialized = useInitializeApp(loadFirstScreen);

  useEffect(() => {
    if (isInitialized) splashScreen.hide();
  }, [isInitialized]);

  // The colour scheme is read meanwhile, or a dark app would start light.
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <ColorSchemeServiceProvider>
        {isInitialized && (
          <ThemeProviderWithUserThemePreference>
            <StateProvider>
              <AppStatusBar />
              <AppContainer />
            </StateProvider>
          </ThemeProviderWithUserThemePreference>
        )}
      </ColorSchemeServiceProvider>
    </SafeAreaProvider>
  );
};
