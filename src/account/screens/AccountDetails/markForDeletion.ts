import { logException } from '@/app/logging';
import { track } from '@/app/tracking';
import { i18n } from '@/localisation';
import { client, createIdempotentChangeSender, createMountedQueryNamesGetter } from '@/state';
import { throwUnlessSuccessful } from '@/state/errors';
import type { ApolloRequestContext } from '@/state/sending/sendAndVerify';

import { DELETE_USER_MUTATION, RESTORE_USER_MUTATION, USER_DELETION_STATUS_QUERY } from './documents';

const deleteAccount = async (context: ApolloRequestContext) => {
  const { data } = await client.mutate({ mutation: DELETE_USER_MUTATION, context });
  return data?.deleteUser?.success;
};

const restoreAccount = async (context: ApolloRequestContext) => {
  const { data } = await client.mutate({ mutation: RESTORE_USER_MUTATION, context });
  return data?.restoreUser?.success;
};

/** Sends requests that mark the account for deletion or restore it. */
export const accountDeletionSender = createIdempotentChangeSender({
  fetchCurrentValue: async (_isDeletion: boolean, context) => {
    const { data } = await client.query({ query: USER_DELETION_STATUS_QUERY, fetchPolicy: 'no-cache', context });
    return data?.user?.deleted;
  },
  send: async (isDeletion, context) =>
    throwUnlessSuccessful(await (isDeletion ? deleteAccount : restoreAccount)(context)),
  findResult: (isDeleted, isDeletion) => isDeleted === isDeletion || undefined,
  onSuccess(_isDone, isDeletion) {
    track(`settings-${isDeletion ? 'delete' : 'restore'}-account-confirmed`);
    client
      .refetchQueries({ include: createMountedQueryNamesGetter('AccountDetailsUserDeletionStatus')() })
      .catch(logException);
  },
  getSuccessText: (isDeletion) =>
    i18n.t(`account:${isDeletion ? 'delete' : 'restore'}_account_modal.completed_state.title`),
});
