import { StackActions } from '@react-navigation/native';

import { navigationRef } from '@/app/navigation/NavigationService';
import { RouteName } from '@/app/navigation/routeNames';

/**
 * Replaces the current screen with the screen that asks for the user's organisation. The user can't go back to the
 * replaced screen, because it doesn't work without an organisation.
 */
export const replaceCurrentScreenWithOrganisationSearch = () =>
  navigationRef.current?.dispatch(StackActions.replace(RouteName.SignInToYourOrganisation));
