import { navigationRef } from './NavigationService';
import { ignoreQuickSecondPress, ignoreQuickSecondPressAfterGoingBack } from './presses';

let shownKey: string | undefined;
const visitedKeys = new Set<string>();

/** Ignores quick presses on a screen that has just opened. Repeated calls for the same screen have no effect. */
export const ignoreQuickSecondPressOnNewScreen = () => {
  const key = navigationRef.current?.getCurrentRoute()?.key;
  if (!key || key === shownKey) return;
  if (visitedKeys.has(key)) ignoreQuickSecondPressAfterGoingBack();
  else ignoreQuickSecondPress();
  visitedKeys.add(key);
  shownKey = key;
};
