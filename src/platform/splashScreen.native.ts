import { hide, preventAutoHideAsync } from 'expo-splash-screen';

import type { SplashScreen } from './contract';

export const splashScreen: SplashScreen = {
  hold: () => void preventAutoHideAsync(),
  hide,
};
