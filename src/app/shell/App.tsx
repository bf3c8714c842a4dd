import { useEffect } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';

import { AccessibilityServiceProvider } from '@/design/accessibility';
import { ColorSchemeServiceProvider } from '@/design/ColorSchemeService';
import Toast from '@/design/Toast';
import { LAUNCH_DARKLY_CLIENT_KEY } from '@/env';
import { splashScreen } from '@/platform/splashScreen';
import { StateProvider } from '@/state';

import { AppStatusBar } from './AppStatusBar';
import { createFeatureFlagProvider } from '@/app/featureFlags';
import { AppContainer } from './AppContainer';
import { loadFirstScreen } from './RootNavigatorScreen';
import { NotificationProvider } from '@/app/notifications';
import { ThemeProviderWithUserThemePreference } from './ThemeProviderWithUserThemePreference';
import { initialiseAmplitude } from '@/app/tracking/initialiseAmplitude';
import { useInitializeApp } from './useInitializeApp';
import { MinimumVersionWrapper } from './version/MinimumVersionWrapper';

splashScreen.hold();

const FeatureFlagProvider = createFeatureFlagProvider({ key: LAUNCH_DARKLY_CLIENT_KEY });

export const App = () => {
  const isInitialized = useInitializeApp(loadFirstScreen);

  useEffect(() => void initialiseAmplitude(), []);

  useEffect(() => {
    if (isInitialized) splashScreen.hide();
  }, [isInitialized]);

  // The colour scheme is read meanwhile, or a dark app would start light.
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <AccessibilityServiceProvider>
        <FeatureFlagProvider>
          <ColorSchemeServiceProvider>
            {isInitialized && (
              <ThemeProviderWithUserThemePreference>
                <StateProvider>
                  <NotificationProvider>
                    <AppStatusBar />
                    <MinimumVersionWrapper>
                      <AppContainer />
                      <Toast />
                    </MinimumVersionWrapper>
                  </NotificationProvider>
                </StateProvider>
              </ThemeProviderWithUserThemePreference>
            )}
          </ColorSchemeServiceProvider>
        </FeatureFlagProvider>
      </AccessibilityServiceProvider>
    </SafeAreaProvider>
  );
};
