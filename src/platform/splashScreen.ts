import type { SplashScreen } from './contract';
import { PATIENCE, reportFirstPaint, standInForFirstScreen } from './firstPaint';

const leave = standInForFirstScreen();

/** The picture is part of the page and stands until it is taken out. */
export const splashScreen: SplashScreen = {
  hold: () => void setTimeout(reportFirstPaint, PATIENCE),
  hide() {
    document.getElementById('splash')?.remove();
    leave();
  },
};
