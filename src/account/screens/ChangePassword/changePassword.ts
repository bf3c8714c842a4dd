import { getItem, LocalStoreKey } from '@/app/localstorage';
import { secureSetItem, SecureStoreKey } from '@/app/secureStorage';
import { changeToken } from '@/Auth/tokenChange';
import { showToast } from '@/design/Toast';
import { i18n } from '@/localisation';
import { login } from '@/Services';
import { client, createChangeSender } from '@/state';
import { getServiceErrors } from '@/state/errors';
import { isInvalidTokenError } from '@/state/links/invalidTokenLink';
import type { IsWaitedFor, SendingContext } from '@/state/sending/answerInTime';
import { getSession } from '@/state/session';

import { UPDATE_USER_PASSWORD_MUTATION, USER_EMAIL_QUERY } from './documents';

interface PasswordChange {
  /** A refused token can't ask for it any more. */
  emailAddress: string;
  currentPassword: string;
  newPassword: string;
}

const isTokenRefused = (context?: SendingContext) =>
  client.query({ query: USER_EMAIL_QUERY, fetchPolicy: 'no-cache', context }).then(
    () => false,
    (error: unknown) => {
      if (isInvalidTokenError(getServiceErrors(error))) return true;
      throw error;
    },
  );

/** A refused token shows that the password was changed. Then the new one signs in. */
const signInAgain = async ({ emailAddress, newPassword }: PasswordChange, context?: SendingContext) => {
  const session = getSession();
  if (!(await isTokenRefused(context))) return false;
  const groupId = (await getItem(LocalStoreKey.GroupId)) ?? '';
  // Somebody else may sign in after a sign-out, and would get this person's account.
  if (session.aborted) return false;
  const answer = await login({ emailAddress, password: newPassword, groupId, isMobile: true });
  if (session.aborted || !('token' in answer)) return false;
  await secureSetItem(SecureStoreKey.UserToken, answer.token);
  return true;
};

const send = createChangeSender({
  look: signInAgain,
  send: async ({ currentPassword, newPassword }: PasswordChange, context) => {
    const { data } = await client.mutate({
      mutation: UPDATE_USER_PASSWORD_MUTATION,
      variables: { input: { currentPassword, newPassword } },
      fetchPolicy: 'no-cache',
      context,
    });
    const token = data?.updateUserPassword?.token;
    if (!token) throw new Error('The service has not given the new token.');
    await secureSetItem(SecureStoreKey.UserToken, token);
    return true;
  },
  find: (isChanged) => isChanged || undefined,
  isSame: () => true,
});

/** Replaces the password, and the token with it: the service ends every older sign-in. */
export const changePassword = (change: PasswordChange, isWaitedFor?: IsWaitedFor) =>
  changeToken(
    () => send(change, isWaitedFor),
    async () => {
      // They were told that it failed.
      if (await signInAgain(change)) showToast({ text: i18n.t('account:change_password.confirmation_message') });
    },
  );
