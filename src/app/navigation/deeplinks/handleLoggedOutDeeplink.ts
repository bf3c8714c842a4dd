import { NavigationService } from '../NavigationService';
import { RouteName } from '../routeNames';
import { getActionFromPath } from './followLink';

/** Sign-in and registration begin with a step that their own links leave out. */
export const handleLoggedOutDeeplink = ({ pathname, search }: { pathname: string; search: string }): void => {
  const navActionAfterAuth = getActionFromPath(pathname);
  if (!navActionAfterAuth) return;
  if (pathname === '/signin') {
    NavigationService.navigate(RouteName.SignInToYourOrganisation, { navActionAfterAuth });
  }
  if (pathname === '/register') {
    const registrationToken = new URLSearchParams(search).get('registrationToken') ?? undefined;
    NavigationService.navigate(RouteName.Register, { registrationToken });
  }
};
