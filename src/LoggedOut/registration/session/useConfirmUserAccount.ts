import { useMutation } from '@apollo/client/react';
import type { VariablesOf } from 'gql.tada';

import { logException } from '@/app/logging';
import { useTranslation } from '@/localisation';

import { CONFIRM_USER_ACCOUNT_MUTATION } from './documents';

interface Callbacks {
  /** Takes the session's token. */
  onSuccess: (token: string) => void | Promise<void>;
  /** Takes what to tell the person. */
  onError: (message: string) => void;
}

/** Turns a registration into an account. */
export const useConfirmUserAccount = ({ onSuccess, onError }: Callbacks) => {
  const { t } = useTranslation('logged_out');
  const [confirm, { loading }] = useMutation(CONFIRM_USER_ACCOUNT_MUTATION, {
    // The password and the token would reach the cache, which is stored in the clear.
    fetchPolicy: 'no-cache',
  });

  const requestToken = async (variables: VariablesOf<typeof CONFIRM_USER_ACCOUNT_MUTATION>) => {
    const { data } = await confirm({ variables });
    const { success, token } = data?.confirmUserAccount ?? {};
    if (!success || !token) throw new Error('Failed to confirm user account');
    return token;
  };

  const confirmUserAccount = async (variables: VariablesOf<typeof CONFIRM_USER_ACCOUNT_MUTATION>): Promise<void> => {
    const token = await requestToken(variables).catch(logException);
    if (token) await onSuccess(token);
    else onError(t('create_account.sign_up.error.default'));
  };

  return { confirmUserAccount, loading };
};
