import type { NavigationAction } from '@react-navigation/native';

import { handleColdStartDeeplinkState } from '@/app/navigation/deeplinks';
import { navigationRef } from '@/app/navigation/NavigationService';
import { RouteName } from '@/app/navigation/routeNames';
import { client } from '@/state';

export interface WaitingScreen {
  route: { params?: { navActionAfterAuth?: NavigationAction | null } };
  navigation: {
    dispatch(action: NavigationAction): void;
    setParams(params: { navActionAfterAuth: null }): void;
  };
}

/** They are drawn a moment after the sign-in, and before that a link leads nowhere. */
const waitForSignedInScreens = () =>
  new Promise<void>((resolve) => {
    const container = navigationRef.current;
    const areThere = () => !container || container.getRootState()?.routeNames.includes(RouteName.App);
    if (areThere()) {
      resolve();
      return;
    }
    const stop = container?.addListener('state', () => {
      if (!areThere()) return;
      stop?.();
      resolve();
    });
  });

/**
 * Opens what the latest link wanted before the sign-in: one that came meanwhile, or else the one that started the app. At
 * once, since later it would take the person away from what they have begun.
 */
export const followWaitingLink = async (session: AbortSignal, { route, navigation }: WaitingScreen): Promise<void> => {
  await waitForSignedInScreens();
  if (session.aborted) return;
  const { navActionAfterAuth } = route.params ?? {};
  if (navActionAfterAuth) {
    navigation.setParams({ navActionAfterAuth: null });
    navigation.dispatch(navActionAfterAuth);
  } else {
    handleColdStartDeeplinkState({ client, navigation });
  }
};
