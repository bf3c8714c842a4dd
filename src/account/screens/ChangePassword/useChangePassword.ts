import { useMutation } from '@apollo/client/react';

import { secureSetItem, SecureStoreKey } from '@/app/secureStorage';
import { changeToken } from '@/Auth/tokenChange';

import { UPDATE_USER_PASSWORD_MUTATION } from './documents';

interface PasswordChange {
  currentPassword: string;
  newPassword: string;
}

/** Replaces the password, and the token with it: the service ends every older sign-in. */
export const useChangePassword = () => {
  const [update, { data, error, loading }] = useMutation(UPDATE_USER_PASSWORD_MUTATION, { fetchPolicy: 'no-cache' });

  const changePassword = (input: PasswordChange) =>
    changeToken(async () => {
      const answer = await update({ variables: { input } });
      const token = answer.data?.updateUserPassword?.token;
      if (token) await secureSetItem(SecureStoreKey.UserToken, token);
    });

  return { changePassword, isChanged: Boolean(data), error, loading };
};
