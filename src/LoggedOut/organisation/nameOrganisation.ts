import { StackActions } from '@react-navigation/native';

import { navigationRef } from '@/app/navigation/NavigationService';
import { RouteName } from '@/app/navigation/routeNames';

/** Leads on from a screen that is of no use without an organisation. In its place, or the way back would end there again. */
export const nameOrganisation = () =>
  navigationRef.current?.dispatch(StackActions.replace(RouteName.SignInToYourOrganisation));
