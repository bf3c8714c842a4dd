import type { SplashScreen } from './contract';
import { PATIENCE, reportFirstPaint } from './firstPaint';

/** The picture is part of the page and stands until it is taken out. */
export const splashScreen: SplashScreen = {
  hold: () => void setTimeout(reportFirstPaint, PATIENCE),
  hide() {
    document.getElementById('splash')?.remove();
    // Only after a frame and a turn is the screen behind it really there.
    requestAnimationFrame(() => setTimeout(reportFirstPaint));
  },
};
