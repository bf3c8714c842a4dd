import { navigationRef } from './NavigationService';
import { shieldFromQuickPress, shieldKnownScreen } from './quickPresses';

let shownKey: string | undefined;
const knownKeys = new Set<string>();

/** Whoever notices first tells it. An animation keeps a closed screen for a while, and its end is no change any more. */
export const shieldNewScreen = () => {
  const key = navigationRef.current?.getCurrentRoute()?.key;
  if (!key || key === shownKey) return;
  if (knownKeys.has(key)) shieldKnownScreen();
  else shieldFromQuickPress();
  knownKeys.add(key);
  shownKey = key;
};
