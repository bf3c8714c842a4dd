import { navigationRef } from './NavigationService';
import { shieldFromQuickPress } from './quickPresses';

let shownKey: string | undefined;

/** Whoever notices first tells it. An animation keeps a closed screen for a while, and its end is no change any more. */
export const shieldNewScreen = () => {
  const key = navigationRef.current?.getCurrentRoute()?.key;
  if (key !== shownKey) shieldFromQuickPress();
  shownKey = key;
};
