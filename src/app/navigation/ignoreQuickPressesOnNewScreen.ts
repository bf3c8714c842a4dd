import { navigationRef } from './NavigationService';
import { ignoreQuickPresses, ignoreQuickPressesAfterGoingBack } from './quickPresses';

let shownKey: string | undefined;
const visitedKeys = new Set<string>();

/** Ignores quick presses on a screen that has just opened. Repeated calls for the same screen have no effect. */
export const ignoreQuickPressesOnNewScreen = () => {
  const key = navigationRef.current?.getCurrentRoute()?.key;
  if (!key || key === shownKey) return;
  if (visitedKeys.has(key)) ignoreQuickPressesAfterGoingBack();
  else ignoreQuickPresses();
  visitedKeys.add(key);
  shownKey = key;
};
