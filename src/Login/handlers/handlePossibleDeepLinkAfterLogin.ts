import type { NavigationAction } from '@react-navigation/native';

import { handleColdStartDeeplinkState } from '@/app/navigation/deeplinks';
import { client } from '@/state';

export interface SignInRoute {
  params?: { navActionAfterAuth?: NavigationAction | null; rid?: string };
}

export interface SignInNavigation {
  dispatch(action: NavigationAction): void;
  setParams(params: { navActionAfterAuth?: null; rid?: undefined }): void;
}

interface SignedIn {
  route: SignInRoute;
  navigation: SignInNavigation;
}

/** Opens what a link wanted before the sign-in: first the one that came meanwhile, then the one that started the app. */
export const handlePossibleDeepLinkAfterLogin = ({ route, navigation }: SignedIn): void => {
  const { navActionAfterAuth } = route.params ?? {};
  if (navActionAfterAuth) {
    navigation.setParams({ navActionAfterAuth: null });
    navigation.dispatch(navActionAfterAuth);
  }
  handleColdStartDeeplinkState({ client, navigation });
};
