import { logException } from '@/app/logging';
import { track } from '@/app/tracking';
import { i18n } from '@/localisation';
import { client, createIdempotentChangeSender, limitToActiveQueries } from '@/state';
import { throwUnlessSuccessful } from '@/state/errors';
import type { ApolloRequestContext } from '@/state/sending/sendAndVerifySuccess';

import { DELETE_USER_MUTATION, RESTORE_USER_MUTATION, USER_DELETION_STATUS_QUERY } from './documents';

const deleteAccount = async (context: ApolloRequestContext) => {
  const { data } = await client.mutate({ mutation: DELETE_USER_MUTATION, context });
  return data?.deleteUser?.success;
};

const restoreAccount = async (context: ApolloRequestContext) => {
  const { data } = await client.mutate({ mutation: RESTORE_USER_MUTATION, context });
  return data?.restoreUser?.success;
};

/** Marks the account for deletion if the input is `true`, and restores the account if it is `false`. */
export const accountDeletionStatusSender = createIdempotentChangeSender({
  fetchCurrentValue: async (_isDeletion: boolean, context) => {
    const { data } = await client.query({ query: USER_DELETION_STATUS_QUERY, fetchPolicy: 'no-cache', context });
    return data?.user?.deleted;
  },
  send: async (isDeletion, context) =>
    throwUnlessSuccessful(await (isDeletion ? deleteAccount : restoreAccount)(context)),
  findResult: (isDeleted, isDeletion) => isDeleted === isDeletion || undefined,
  onSuccess(_isDone, isDeletion) {
    track(`settings-${isDeletion ? 'delete' : 'restore'}-account-confirmed`);
    client.refetchQueries({ include: limitToActiveQueries('AccountDetailsUserDeletionStatus')() }).catch(logException);
  },
  getSuccessText: (isDeletion) =>
    i18n.t(`account:${isDeletion ? 'delete' : 'restore'}_account_modal.completed_state.title`),
});
