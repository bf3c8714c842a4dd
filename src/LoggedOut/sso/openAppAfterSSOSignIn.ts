import type { NavigationProp, ParamListBase } from '@react-navigation/native';

import { RouteName } from '@/app/navigation/routeNames';
import type { SSOHomeParams } from '@/Login';

/** Opens the signed-in app after an SSO sign-in, as soon as the signed-in screens have mounted. */
export const openAppAfterSSOSignIn = (root: NavigationProp<ParamListBase>, params: SSOHomeParams) => {
  const open = () => {
    const isMounted = root.getState().routeNames.includes(RouteName.SSOHome);
    if (isMounted) root.navigate(RouteName.SSOHome, params);
    return isMounted;
  };
  if (open()) return;
  const stop = root.addListener('state', () => {
    if (open()) stop();
  });
};
