import type { SplashScreen } from './contract';

/** The picture is part of the page and stands until it is taken out. */
export const splashScreen: SplashScreen = {
  hold: () => undefined,
  hide: () => globalThis.document?.getElementById('splash')?.remove(),
};
