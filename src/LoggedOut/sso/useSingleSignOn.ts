import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';

import { logException } from '@/app/logging';
import { RouteName } from '@/app/navigation/routeNames';
import { loginWithUniversalLogin } from '@/Auth/auth0Client';

import type { useSubdomainInfo } from '../organisation/useSubdomainInfo';
import { useWaitingLink } from '../waitingLink';
import { getAuthErrorMessage } from './getAuthErrorMessage';
import { openSSOHome } from './openSSOHome';

interface Organisation extends Pick<ReturnType<typeof useSubdomainInfo>, 'lookUpAgain'> {
  subdomain?: string;
  authProviderOrganisationId?: string | null;
}

/** Signs in on the identity provider's page, and keeps the text that tells of the last failure. */
export const useSingleSignOn = ({ subdomain, authProviderOrganisationId, lookUpAgain }: Organisation) => {
  const navigation = useNavigation();
  const navActionAfterAuth = useWaitingLink();
  const [errorMessage, setErrorMessage] = useState<ReturnType<typeof getAuthErrorMessage>['displayMessage']>('');
  const isOpen = useRef(false);

  const explain = (error: Error) => {
    const { code, displayMessage } = getAuthErrorMessage(error);
    if (code === 'EMAIL_VERIFICATION_REQUIRED') {
      navigation.navigate(RouteName.SentSSOVerificationEmail, { subdomain });
      return;
    }
    logException(error, {
      tags: {
        code,
        displayMessageTranslationKey: displayMessage,
        feature: 'login-attempt-with-sso',
        subdomain,
        authProviderOrganisationId,
      },
    });
    setErrorMessage(displayMessage);
  };

  const handleLoginPress = async () => {
    // A second page would take the first one's answer for a forged one.
    if (isOpen.current) return;
    isOpen.current = true;
    setErrorMessage('');
    // This screen is gone as soon as the session has begun.
    const root = navigation.getParent();
    try {
      const organisationId = lookUpAgain
        ? (await lookUpAgain())?.authProviderOrganisationId
        : authProviderOrganisationId;
      await loginWithUniversalLogin({ authProviderOrganisationId: organisationId ?? '' });
      if (root) openSSOHome(root, { subdomain, navActionAfterAuth });
    } catch (error) {
      if (error instanceof Error) explain(error);
    }
    isOpen.current = false;
  };

  return { handleLoginPress, errorMessage };
};
