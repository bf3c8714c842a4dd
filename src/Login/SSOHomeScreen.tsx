import { type NavigationAction, useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

import { useFeatureFlag, useFeatureFlagUserContext } from '@/app/featureFlags';
import { handleColdStartDeeplinkState } from '@/app/navigation/deeplinks';
import { openHome } from '@/app/navigation/openHome';
import { useInitialiseUserForTracking } from '@/app/tracking';
import { client } from '@/state';

import { handlePostSSOLoginActions } from './handlePostSSOLoginActions';

export interface SSOHomeParams {
  subdomain?: string;
  /** What a link wanted to open before the sign-in. */
  navActionAfterAuth?: NavigationAction | null;
}

/** In milliseconds. On a bad line the rest of the set-up goes on behind the screens that the person waits for. */
const PATIENCE = 3000;

/** Shows nothing. Sets up whoever came through single sign-on, and then leads to where they were going. */
export const SSOHomeScreen = ({ route: { params = {} } }: { route: { params?: SSOHomeParams } }) => {
  const navigation = useNavigation();
  const { identifyFeatureFlagUser } = useFeatureFlagUserContext();
  const usesIdToken = useFeatureFlag('show-employee-id-sso');
  useInitialiseUserForTracking();

  const land = async () => {
    await Promise.race([
      handlePostSSOLoginActions({ subdomain: params.subdomain, identifyFeatureFlagUser, usesIdToken }),
      new Promise((resolve) => setTimeout(resolve, PATIENCE)),
    ]);
    if (params.navActionAfterAuth) {
      navigation.setParams({ navActionAfterAuth: null });
      navigation.dispatch(params.navActionAfterAuth);
    }
    handleColdStartDeeplinkState({ client, navigation });
    // A link to a sign-in screen leads nowhere any more, and this screen is empty.
    if (navigation.isFocused()) navigation.dispatch(openHome());
  };

  const landOnce = useRef(land);
  useEffect(() => void landOnce.current(), []);

  return null;
};
