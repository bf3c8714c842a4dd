import { hide, preventAutoHideAsync } from 'expo-splash-screen';

import type { SplashScreen } from './contract';
import { PATIENCE, reportFirstPaint } from './firstPaint';

export const splashScreen: SplashScreen = {
  hold() {
    void preventAutoHideAsync();
    setTimeout(reportFirstPaint, PATIENCE);
  },
  hide() {
    hide();
    reportFirstPaint();
  },
};
