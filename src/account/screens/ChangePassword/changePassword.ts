import { getItem, LocalStoreKey } from '@/app/localstorage';
import { secureSetItem, SecureStoreKey } from '@/app/secureStorage';
import { changeToken } from '@/Auth/tokenChange';
import { login } from '@/Services';
import { client, sendOrFind } from '@/state';
import { getServiceErrors } from '@/state/errors';
import { isInvalidTokenError } from '@/state/links/invalidTokenLink';

import { UPDATE_USER_PASSWORD_MUTATION, USER_EMAIL_QUERY } from './documents';

interface PasswordChange {
  currentPassword: string;
  newPassword: string;
}

const update = async (input: PasswordChange) => {
  const { data } = await client.mutate({
    mutation: UPDATE_USER_PASSWORD_MUTATION,
    variables: { input },
    fetchPolicy: 'no-cache',
  });
  return data?.updateUserPassword?.token;
};

const isTokenRefused = () =>
  client.query({ query: USER_EMAIL_QUERY, fetchPolicy: 'no-cache' }).then(
    () => false,
    (error: unknown) => isInvalidTokenError(getServiceErrors(error)),
  );

/** A refused token shows that the password was changed. Then the new one signs in. */
const signInAgain = async (emailAddress: string, password: string) => {
  if (!(await isTokenRefused())) return undefined;
  const groupId = (await getItem(LocalStoreKey.GroupId)) ?? '';
  const answer = await login({ emailAddress, password, groupId, isMobile: true });
  return 'token' in answer ? answer.token : undefined;
};

/** Replaces the password, and the token with it: the service ends every older sign-in. */
export const changePassword = (input: PasswordChange): Promise<void> =>
  changeToken(async () => {
    // Asked first: a refused token learns nothing any more.
    const { data } = await client.query({ query: USER_EMAIL_QUERY });
    const token = await sendOrFind({
      send: () => update(input),
      find: () => signInAgain(data?.user?.email ?? '', input.newPassword),
      wasTried: false,
    });
    if (token) await secureSetItem(SecureStoreKey.UserToken, token);
  });
