import { useMutation } from '@apollo/client/react';
import type { ResultOf, VariablesOf } from 'gql.tada';

import { RESET_PASSWORD_MUTATION } from './resetPasswordMutation';

interface Callbacks {
  onSuccess: (data?: ResultOf<typeof RESET_PASSWORD_MUTATION>) => void;
  onError: (error: unknown) => void;
}

export const useResetPassword = ({ onSuccess, onError }: Callbacks) => {
  const [run, { called, loading, error }] = useMutation(RESET_PASSWORD_MUTATION, {
    // The password would reach the cache, which is stored in the clear.
    fetchPolicy: 'no-cache',
  });

  /** Never fails for want of an answer: the callbacks tell what came of it. */
  const resetPassword = async (variables: VariablesOf<typeof RESET_PASSWORD_MUTATION>) => {
    const answer = await run({ variables }).catch(onError);
    if (answer) onSuccess(answer.data);
  };

  return { resetPassword, called, loading, error };
};
