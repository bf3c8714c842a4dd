import { getItem, LocalStoreKey } from '@/app/localstorage';
import { logException } from '@/app/logging';
import { secureReadItem, secureSetItem, SecureStoreKey } from '@/app/secureStorage';
import { beginTokenChange } from '@/Auth/tokenChange';
import { showToast } from '@/design/Toast';
import { i18n } from '@/localisation';
import { Errors, login } from '@/Services';
import { client, createEntrySender } from '@/state';
import { getServiceErrors } from '@/state/errors';
import { isInvalidTokenError } from '@/state/links/invalidTokenLink';
import type { Form } from '@/state/sending/answerInTime';
import type { SendingContext } from '@/state/sending/deliver';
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
  const refusedToken = await secureReadItem(SecureStoreKey.UserToken);
  if (!(await isTokenRefused(context))) return false;
  const groupId = (await getItem(LocalStoreKey.GroupId)) ?? '';
  // Somebody else may sign in after a sign-out, and would get this person's account.
  if (session.aborted) return false;
  const answer = await login({ emailAddress, password: newPassword, groupId, isMobile: true });
  if (session.aborted) return false;
  if (!('token' in answer)) {
    // Says nothing of the password. Taken for a refusal, it would leave somebody signed out who trusts in the old one.
    if (answer.error === Errors.ServerError)
      throw new Error('The service has not said whether the new password counts.');
    return false;
  }
  // Another look may have signed in meanwhile, and a later password have ended this token.
  const isReplaced = (await secureReadItem(SecureStoreKey.UserToken)) !== refusedToken;
  if (!isReplaced) await secureSetItem(SecureStoreKey.UserToken, answer.token);
  return true;
};

/** A second one builds on the first, whose end must be known before. */
const passwords = createEntrySender({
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
  before: null,
  isSame: () => true,
  mayRepeat: () => true,
  onRecorded() {
    // The old token was refused.
    for (const query of client.getObservableQueries()) {
      if (query.getCurrentResult().error) query.refetch().catch(logException);
    }
  },
  tellAfterAll: () => showToast({ text: i18n.t('account:change_password.confirmation_message') }),
});

/** Replaces the password, and the token with it: the service ends every older sign-in. */
export const changePassword = async (change: PasswordChange, form: Form = {}): Promise<true> => {
  beginTokenChange(passwords.settle);
  const { newPassword } = await passwords.send(change, form);
  // An earlier one has arrived after all.
  return newPassword === change.newPassword || changePassword({ ...change, currentPassword: newPassword }, form);
};
