import type { SplashScreen } from './contract';
import { FIRST_PAINT_TIMEOUT_MS, reportFirstPaint, delayFirstPaintReport } from './firstPaint';

const endFirstPaintDelay = delayFirstPaintReport();

/** In a browser, the splash image is part of the HTML page. */
export const splashScreen: SplashScreen = {
  keepVisible: () => void setTimeout(reportFirstPaint, FIRST_PAINT_TIMEOUT_MS),
  hide() {
    document.getElementById('splash')?.remove();
    endFirstPaintDelay();
  },
};
