import { StackActions } from '@react-navigation/native';

import { screen } from '@/app/tracking';
import { updateInteractionSession } from '@/app/tracking/serverside';
import { trackServerside as logServerEvent } from '@/app/tracking/trackServerside';
import { hasGroupId } from '@/Auth';
import type { Properties } from '@/platform/contract';

import { navigationRef } from '@/app/navigation/NavigationService';
import { RouteName, WellbeingRouteNames } from '@/app/navigation/routeNames';

/** Visits to these are told to the service too. */
export const trackingRoutes: readonly string[] = Object.values(WellbeingRouteNames);

/** A password belongs to an organisation, so without one there's nothing to sign in to. */
export const redirectToOrgSigninIfMissingGroupId = async (routeName: string): Promise<void> => {
  if (routeName !== RouteName.SignIn || (await hasGroupId())) return;
  const { name, params = {} } = navigationRef.current?.getCurrentRoute() ?? {};
  // The link that confirms an account signs in without a password.
  if (name !== RouteName.SignIn || ('rid' in params && params.rid)) return;
  // In its place, or the way back would end here again. What it was to tell is told there.
  navigationRef.current?.dispatch(StackActions.popTo(RouteName.SignInToYourOrganisation, params, { merge: true }));
};

export const trackClientside = (previous: string, current: string, params: { analyticsProps?: Properties }): void => {
  if (previous !== current) void screen(current, params.analyticsProps);
};

export const shouldTrackServerside = (previous: string, current: string, routes: readonly string[]): boolean =>
  previous !== current && routes.includes(current);

export const trackServerside = async (eventName: string, eventProperties: Properties): Promise<void> => {
  await updateInteractionSession();
  await logServerEvent({ eventName, eventProperties });
};
