import { CommonActions, type NavigationAction, useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

import { useFeatureFlag, useFeatureFlagUserContext } from '@/app/featureFlags';
import { HomeRouteName, RouteName } from '@/app/navigation/routeNames';
import { useInitialiseUserForTracking } from '@/app/tracking';

import { handlePostSSOLoginActions } from './handlePostSSOLoginActions';

export interface SSOHomeParams {
  subdomain?: string;
  /** What a link wanted to open before the sign-in. */
  navActionAfterAuth?: NavigationAction | null;
}

const openHome = CommonActions.navigate(RouteName.App, {
  screen: RouteName.AppMain,
  params: { screen: RouteName.Home, params: { screen: HomeRouteName.Index } },
});

/** Shows nothing. Sets up whoever came through single sign-on, and then leads to where they were going. */
export const SSOHomeScreen = ({ route: { params = {} } }: { route: { params?: SSOHomeParams } }) => {
  const navigation = useNavigation();
  const { identifyFeatureFlagUser } = useFeatureFlagUserContext();
  const usesIdToken = useFeatureFlag('show-employee-id-sso');
  useInitialiseUserForTracking();

  const land = async () => {
    await handlePostSSOLoginActions({ subdomain: params.subdomain, identifyFeatureFlagUser, usesIdToken });
    if (params.navActionAfterAuth) {
      navigation.setParams({ navActionAfterAuth: null });
      navigation.dispatch(params.navActionAfterAuth);
    } else {
      navigation.dispatch(openHome);
    }
  };

  const landOnce = useRef(land);
  useEffect(() => void landOnce.current(), []);

  return null;
};
