import { type NavigationAction, useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

import { useFeatureFlagReader, useFeatureFlagUserContext } from '@/app/featureFlags';
import { openHome } from '@/app/navigation/openHome';
import { getSession } from '@/state/session';

import { followWaitingLink } from './followWaitingLink';
import { handlePostSSOLoginActions } from './handlePostSSOLoginActions';

export interface SSOHomeParams {
  subdomain?: string;
  /** What a link wanted to open before the sign-in. */
  navActionAfterAuth?: NavigationAction | null;
}

/** Shows nothing. Leads whoever came through single sign-on to where they were going, and sets them up behind that. */
export const SSOHomeScreen = ({ route }: { route: { params?: SSOHomeParams } }) => {
  const navigation = useNavigation();
  const { identifyFeatureFlagUser } = useFeatureFlagUserContext();
  const readFlag = useFeatureFlagReader();

  const land = async () => {
    const session = getSession();
    void handlePostSSOLoginActions(session, {
      subdomain: route.params?.subdomain,
      identifyFeatureFlagUser,
      usesIdToken: () => readFlag('show-employee-id-sso'),
    });
    await followWaitingLink(session, { route, navigation });
    // A link to a sign-in screen leads nowhere any more, and this screen is empty.
    if (navigation.isFocused()) navigation.dispatch(openHome());
  };

  const landOnce = useRef(land);
  useEffect(() => void landOnce.current(), []);

  return null;
};
