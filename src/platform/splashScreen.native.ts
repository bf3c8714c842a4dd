import { hide, preventAutoHideAsync } from 'expo-splash-screen';

import type { SplashScreen } from './contract';
import { FIRST_PAINT_TIMEOUT_MS, reportFirstPaint, addFirstScreenPlaceholder } from './firstPaint';

const endFirstPaintDelay = addFirstScreenPlaceholder();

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
