import { type PropsWithChildren, useEffect } from 'react';
import { StatusBar } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';

import { createFeatureFlagProvider } from '@/app/featureFlags';
import { ErrorBoundary, ErrorViewContext } from '@/app/navigation/ErrorBoundary';
import { acceptPressUnlessTooQuick } from '@/app/navigation/presses';
import { NotificationProvider } from '@/app/notifications';
import { initialiseAmplitude } from '@/app/tracking/track';
import { AssistantProvider } from '@/Assistant/state/AssistantProvider';
import { ScreenError } from '@/Common/ScreenError';
import { AccessibilityServiceProvider } from '@/design/accessibility';
import { ColorSchemeServiceProvider, useColorSchemeService } from '@/design/ColorSchemeService';
import { QuickPressGuard } from '@/design/pressables';
import { defaultDarkTheme, defaultTheme, ThemeProvider, useTheme } from '@/design/theme';
import Toast from '@/design/Toast';
import { ThemeType } from '@/design/tokens';
import { LAUNCH_DARKLY_CLIENT_KEY } from '@/env';
import { blockPressesUnless, setPageColor } from '@/platform/page';
import { splashScreen } from '@/platform/splashScreen';
import { StateProvider } from '@/state';
import { PractitionerFiltersProvider } from '@/Talk/filters/PractitionerFiltersProvider';

import { AppContainer } from './AppContainer';
import { loadFirstScreen } from './RootNavigatorScreen';
import { useInitializeApp } from './useInitializeApp';
import { MinimumVersionWrapper } from './version/MinimumVersionWrapper';

splashScreen.keepVisible();
blockPressesUnless(acceptPressUnlessTooQuick);

const FeatureFlagProvider = createFeatureFlagProvider({ key: LAUNCH_DARKLY_CLIENT_KEY });

const ThemeProviderWithUserThemePreference = ({ children }: PropsWithChildren) => {
  const { preferredColorScheme, systemColorScheme } = useColorSchemeService();
  const colorScheme = preferredColorScheme === 'system' ? systemColorScheme : preferredColorScheme;

  return <ThemeProvider theme={colorScheme === 'dark' ? defaultDarkTheme : defaultTheme}>{children}</ThemeProvider>;
};

const AppStatusBar = () => {
  const { id, colors } = useTheme();
  const { primary } = colors.background;

  useEffect(() => setPageColor(primary), [primary]);

  return (
    <StatusBar
      backgroundColor={primary}
      barStyle={id === ThemeType.DARK_THEME ? 'light-content' : 'dark-content'}
      translucent={false}
    />
  );
};

export const App = () => {
  const isInitialized = useInitializeApp(loadFirstScreen);

  useEffect(() => void initialiseAmplitude(), []);

  useEffect(() => {
    if (isInitialized) splashScreen.hide();
  }, [isInitialized]);

  // `ColorSchemeServiceProvider` is mounted during the initialisation, so that the colour scheme is loaded in time.
  // Otherwise the app would start in light colours even in dark mode.
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <AccessibilityServiceProvider>
        <FeatureFlagProvider>
          <ColorSchemeServiceProvider>
            {isInitialized && (
              <ThemeProviderWithUserThemePreference>
                <AppStatusBar />
                <QuickPressGuard>
                  <ErrorViewContext value={ScreenError}>
                    <ErrorBoundary>
                      <StateProvider>
                        <NotificationProvider>
                          <MinimumVersionWrapper>
                            <PractitionerFiltersProvider>
                              <AssistantProvider>
                                <AppContainer />
                              </AssistantProvider>
                            </PractitionerFiltersProvider>
                            <Toast />
                          </MinimumVersionWrapper>
                        </NotificationProvider>
                      </StateProvider>
                    </ErrorBoundary>
                  </ErrorViewContext>
                </QuickPressGuard>
              </ThemeProviderWithUserThemePreference>
            )}
          </ColorSchemeServiceProvider>
        </FeatureFlagProvider>
      </AccessibilityServiceProvider>
    </SafeAreaProvider>
  );
};
