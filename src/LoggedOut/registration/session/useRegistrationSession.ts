import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { logException } from '@/app/logging';
import { RouteName } from '@/app/navigation/routeNames';
import { track } from '@/app/tracking';
import { useTranslation } from '@/localisation';

import { findRegistrationSubdomain } from './findRegistrationSubdomain';
import { RegistrationRedirectCode, useValidateRegistrationSession } from './useValidateRegistrationSession';

/** Finds out whose link it is and whether it still holds. If it doesn't, another screen takes this one's place. */
export const useRegistrationSession = (registrationToken?: string) => {
  const { t } = useTranslation('logged_out');
  const navigation = useNavigation();
  const [subdomain, setSubdomain] = useState<string>();

  // Another link may have opened a screen above this one, which then stays.
  const replaceWith = (...screen: Parameters<typeof StackActions.replace>) =>
    navigation.dispatch(({ key }) => ({ ...StackActions.replace(...screen), target: key }));
  const leave = (errorText: string) => replaceWith(RouteName.SignInToYourOrganisation, { errorText });

  const { validateRegistrationSession, loading } = useValidateRegistrationSession({
    onError: (code) => {
      track('invalid-registration-session', { code, subdomain });
      leave(
        code === RegistrationRedirectCode.REQUEST_ERROR
          ? t('create_account.sign_up.error.default')
          : t('create_account.sign_up.error.invalid_link'),
      );
    },
  });

  const begin = useEffectEvent((found?: string) => {
    if (!registrationToken) {
      leave('Registration token is missing');
    } else if (!found) {
      leave(t('create_account.sign_up.error.default'));
    } else if (subdomain && found !== subdomain) {
      // Details and consents that one organisation asked for don't count for another.
      replaceWith(RouteName.Register, { registrationToken });
    } else {
      setSubdomain(found);
      validateRegistrationSession({ input: { registrationToken } });
    }
  });

  useEffect(() => {
    let isCurrent = true;
    const open = async () => {
      // Waits in any case: a screen that a link opens can't be replaced before the navigator around it is there.
      const found = await (registrationToken ? findRegistrationSubdomain(registrationToken) : undefined);
      if (isCurrent) begin(found);
    };
    open().catch((error: unknown) => {
      logException(error);
      if (isCurrent) begin();
    });
    return () => {
      isCurrent = false;
    };
  }, [registrationToken]);

  return { subdomain, loading };
};
