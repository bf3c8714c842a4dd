import { useLazyQuery } from '@apollo/client/react';
import { StackActions, useNavigation } from '@react-navigation/native';
import type { VariablesOf } from 'gql.tada';
import { useEffect, useEffectEvent, useState } from 'react';

import { logException } from '@/app/logging';
import { RouteName } from '@/app/navigation/routeNames';
import { track } from '@/app/tracking';
import { useTranslation } from '@/localisation';

import { VALIDATE_REGISTRATION_SESSION } from './documents';
import { findRegistrationSubdomain } from './findRegistrationSubdomain';

const RegistrationSessionValidationResult = {
  INVALID_OR_EXPIRED: 'INVALID_OR_EXPIRED',
  VALID: 'VALID',
} as const;

/** Why a link doesn't lead on. */
const RegistrationRedirectCode = {
  REQUEST_ERROR: 'REQUEST_ERROR',
  INVALID_OR_EXPIRED_REGISTRATION_TOKEN: 'INVALID_OR_EXPIRED_REGISTRATION_TOKEN',
} as const;

type RegistrationRedirectCode = (typeof RegistrationRedirectCode)[keyof typeof RegistrationRedirectCode];

interface Callbacks {
  onError: (code: RegistrationRedirectCode) => void;
}

/** Asks whether a registration link still holds. Of two links only the later one counts. */
const useValidateRegistrationSession = ({ onError }: Callbacks) => {
  const [run, { called, loading, data, error }] = useLazyQuery(VALIDATE_REGISTRATION_SESSION, {
    // The cache is stored in the clear, and would keep the token with the answer.
    fetchPolicy: 'no-cache',
    notifyOnNetworkStatusChange: true,
  });
  const isDone = called && !loading;
  const isValid = data?.validateRegistrationSession?.result === RegistrationSessionValidationResult.VALID;

  const report = useEffectEvent(() => {
    if (error) logException(error);
    onError(
      error ? RegistrationRedirectCode.REQUEST_ERROR : RegistrationRedirectCode.INVALID_OR_EXPIRED_REGISTRATION_TOKEN,
    );
  });
  useEffect(() => {
    if (isDone && !isValid) report();
  }, [isDone, isValid]);

  const validateRegistrationSession = (variables: VariablesOf<typeof VALIDATE_REGISTRATION_SESSION>) => {
    // The state tells a failure.
    run({ variables }).catch(() => undefined);
  };

  return { validateRegistrationSession, loading, isUnanswered: isDone && error !== undefined };
};

/** Finds out whose link it is and whether it still holds. If it doesn't, another screen takes this one's place. */
export const useRegistrationSession = (registrationToken?: string) => {
  const { t } = useTranslation('logged_out');
  const navigation = useNavigation();
  const [subdomain, setSubdomain] = useState<string>();

  // Another link may have opened a screen above this one, which then stays.
  const replaceWith = (...screen: Parameters<typeof StackActions.replace>) =>
    navigation.dispatch(({ key }) => ({ ...StackActions.replace(...screen), target: key }));
  const leave = (errorText: string) => replaceWith(RouteName.SignInToYourOrganisation, { errorText });
  const leaveUsedLink = () => leave(t('create_account.sign_up.error.invalid_link'));

  const { validateRegistrationSession, loading, isUnanswered } = useValidateRegistrationSession({
    onError: (code) => {
      track('invalid-registration-session', { code, subdomain });
      // On a bad line nobody loses what they have typed meanwhile. The service looks at the link again at the end.
      if (code === RegistrationRedirectCode.INVALID_OR_EXPIRED_REGISTRATION_TOKEN) leaveUsedLink();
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

  /** For when the end of the flow fails: the link may be why, if nobody could tell before. */
  const checkUnansweredLink = () => {
    if (registrationToken && isUnanswered) validateRegistrationSession({ input: { registrationToken } });
  };

  return { subdomain, loading, leaveUsedLink, checkUnansweredLink };
};
