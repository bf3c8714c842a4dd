import { hide, preventAutoHideAsync } from 'expo-splash-screen';

import type { SplashScreen } from './contract';
import { PATIENCE, reportFirstPaint, standInForFirstScreen } from './firstPaint';

const leave = standInForFirstScreen();

export const splashScreen: SplashScreen = {
  hold() {
    void preventAutoHideAsync();
    setTimeout(reportFirstPaint, PATIENCE);
  },
  hide() {
    hide();
    leave();
  },
};
