import { hide, preventAutoHideAsync } from 'expo-splash-screen';

import type { SplashScreen } from './contract';
import { FIRST_PAINT_TIMEOUT_MS, reportFirstPaint, delayFirstPaintReport } from './firstPaint';

const endFirstPaintDelay = delayFirstPaintReport();

export const splashScreen: SplashScreen = {
  keepVisible() {
    void preventAutoHideAsync();
    setTimeout(reportFirstPaint, FIRST_PAINT_TIMEOUT_MS);
  },
  hide() {
    hide();
    endFirstPaintDelay();
  },
};
