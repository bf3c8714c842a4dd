import { useMutation } from '@apollo/client/react';
import type { VariablesOf } from 'gql.tada';

import { logException } from '@/app/logging';
import { useTranslation } from '@/localisation';

import { useRepeatedRefusal } from '../useRepeatedRefusal';
import { CONFIRM_USER_ACCOUNT_MUTATION } from './documents';
import type { FlowValues } from './flow/flowTypes';

type Variables = VariablesOf<typeof CONFIRM_USER_ACCOUNT_MUTATION>;

/** What the service needs of a finished flow. */
export const createConfirmation = (registrationToken: string, values: FlowValues): Variables['input'] => ({
  registrationToken,
  isMobile: true,
  userData: {
    firstName: values.firstName ?? '',
    lastName: values.lastName ?? '',
    password: values.password ?? '',
    departmentId: values.department || null,
    locationId: values.location || null,
  },
  consentGiven: {
    marketing: values.marketingOptIn,
    explicitPrivacy: values.explicitPrivacyConsentGiven,
    explicitEEADataStorage: values.explicitEEADataStorageConsentGiven,
    explicitHealthData: values.explicitHealthDataConsentGiven,
  },
});

interface Callbacks {
  /** Takes the session's token. */
  onSuccess: (token: string) => void | Promise<void>;
  /** Takes what to tell the person. */
  onError: (message: string) => void;
  /** The link may have made the account already. */
  onUsedLink: () => void;
}

/** Turns a registration into an account. */
export const useConfirmUserAccount = ({ onSuccess, onError, onUsedLink }: Callbacks) => {
  const { t } = useTranslation('logged_out');
  const [confirm] = useMutation(CONFIRM_USER_ACCOUNT_MUTATION, {
    // The password and the token would reach the cache, which is stored in the clear.
    fetchPolicy: 'no-cache',
  });

  const isRepeatedRefusal = useRepeatedRefusal();

  const fail = (error?: unknown) => {
    logException(error ?? new Error('Failed to confirm user account'));
    if (isRepeatedRefusal(error)) onUsedLink();
    else onError(t('create_account.sign_up.error.default'));
  };

  const confirmUserAccount = async (variables: Variables): Promise<void> => {
    const answer = await confirm({ variables }).catch(fail);
    if (!answer) return;
    const { success, token } = answer.data?.confirmUserAccount ?? {};
    if (success && token) await onSuccess(token);
    else fail();
  };

  return { confirmUserAccount };
};
