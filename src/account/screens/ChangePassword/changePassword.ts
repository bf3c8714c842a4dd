import { getItem, LocalStoreKey } from '@/app/localstorage';
import { secureSetItem, SecureStoreKey } from '@/app/secureStorage';
import { changeToken } from '@/Auth/tokenChange';
import { login } from '@/Services';
import { client, createSender } from '@/state';
import { getServiceErrors } from '@/state/errors';
import { isInvalidTokenError } from '@/state/links/invalidTokenLink';

import { UPDATE_USER_PASSWORD_MUTATION, USER_EMAIL_QUERY } from './documents';

interface PasswordChange {
  currentPassword: string;
  newPassword: string;
}

const isTokenRefused = () =>
  client.query({ query: USER_EMAIL_QUERY, fetchPolicy: 'no-cache' }).then(
    () => false,
    (error: unknown) => {
      if (isInvalidTokenError(getServiceErrors(error))) return true;
      throw error;
    },
  );

/** A refused token shows that the password was changed. Then the new one signs in. */
const signInAgain = async ({ newPassword }: PasswordChange) => {
  const { data } = await client.query({ query: USER_EMAIL_QUERY });
  if (!(await isTokenRefused())) return undefined;
  const groupId = (await getItem(LocalStoreKey.GroupId)) ?? '';
  const answer = await login({
    emailAddress: data?.user?.email ?? '',
    password: newPassword,
    groupId,
    isMobile: true,
  });
  return 'token' in answer ? answer.token : undefined;
};

/** Replaces the password, and the token with it: the service ends every older sign-in. */
export const createPasswordChange = () => {
  const send = createSender({
    look: signInAgain,
    // A refused token can't ask for the address any more.
    lookBefore: async () => {
      await client.query({ query: USER_EMAIL_QUERY });
      return undefined;
    },
    send: async (input: PasswordChange, context) => {
      const { data } = await client.mutate({
        mutation: UPDATE_USER_PASSWORD_MUTATION,
        variables: { input },
        fetchPolicy: 'no-cache',
        context,
      });
      const token = data?.updateUserPassword?.token;
      if (!token) throw new Error('The service has not given the new token.');
      return token;
    },
    find: (token) => token,
  });
  return (input: PasswordChange): Promise<void> =>
    changeToken(async () => secureSetItem(SecureStoreKey.UserToken, await send(input)));
};
