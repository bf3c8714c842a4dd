import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { useEffect, useMemo } from 'react';

import { useTheme } from '@/design/theme';

import { LaunchScreen } from './LaunchScreen';
import { linkingOptions } from './linking';
import { isReadyRef, navigationRef } from './NavigationService';
import { RootNavigatorScreen } from './RootNavigatorScreen';

export const AppContainer = () => {
  const { primary } = useTheme().colors.background;
  const theme = useMemo(
    () => ({ ...DefaultTheme, colors: { ...DefaultTheme.colors, background: primary, card: primary } }),
    [primary],
  );

  useEffect(
    () => () => {
      isReadyRef.current = false;
    },
    [],
  );

  return (
    <NavigationContainer
      ref={navigationRef}
      documentTitle={{ enabled: false }}
      fallback={<LaunchScreen />}
      linking={linkingOptions}
      navigationInChildEnabled
      onReady={() => {
        isReadyRef.current = true;
      }}
      theme={theme}
    >
      <RootNavigatorScreen />
    </NavigationContainer>
  );
};
