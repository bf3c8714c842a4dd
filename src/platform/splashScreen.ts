import type { SplashScreen } from './contract';
import { FIRST_PAINT_TIMEOUT_MS, reportFirstPaint, delayFirstPaintReport } from './firstPaint';

const endFirstPaintDelay = delayFirstPaintReport();

/**
 * The splash image is part of the HTML page, so it is visible until `hide` removes it. `keepVisible` only makes sure
 * that `firstPaint` resolves even if the app fails to start.
 */
export const splashScreen: SplashScreen = {
  keepVisible: () => void setTimeout(reportFirstPaint, FIRST_PAINT_TIMEOUT_MS),
  hide() {
    document.getElementById('splash')?.remove();
    endFirstPaintDelay();
  },
};
