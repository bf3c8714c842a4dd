import { useLazyQuery } from '@apollo/client/react';
import type { VariablesOf } from 'gql.tada';
import { useCallback, useEffect, useEffectEvent } from 'react';

import { logException } from '@/app/logging';

import { VALIDATE_REGISTRATION_SESSION } from './documents';

export const RegistrationSessionValidationResult = {
  INVALID_OR_EXPIRED: 'INVALID_OR_EXPIRED',
  VALID: 'VALID',
} as const;

/** Why a link doesn't lead on. */
export const RegistrationRedirectCode = {
  REQUEST_ERROR: 'REQUEST_ERROR',
  INVALID_OR_EXPIRED_REGISTRATION_TOKEN: 'INVALID_OR_EXPIRED_REGISTRATION_TOKEN',
} as const;

export type RegistrationRedirectCode = (typeof RegistrationRedirectCode)[keyof typeof RegistrationRedirectCode];

interface Callbacks {
  onError: (code: RegistrationRedirectCode) => void;
}

/** Asks whether a registration link still holds. Of two links only the later one counts. */
export const useValidateRegistrationSession = ({ onError }: Callbacks) => {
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

  const validateRegistrationSession = useCallback(
    (variables: VariablesOf<typeof VALIDATE_REGISTRATION_SESSION>) => {
      // The state tells a failure.
      run({ variables }).catch(() => undefined);
    },
    [run],
  );

  return { validateRegistrationSession, loading };
};
