import { logException } from '@/app/logging';
import { track } from '@/app/tracking';
import { i18n } from '@/localisation';
import { client, createIdempotentChangeSender, filterActiveQueryNames } from '@/state';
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

export type AccountChange = 'delete' | 'restore';

/** Marks the account for deletion, or restores an account that is marked for deletion. */
export const accountChangeSender = createIdempotentChangeSender({
  fetchCurrentValue: async (_change: AccountChange, context) => {
    const { data } = await client.query({ query: USER_DELETION_STATUS_QUERY, fetchPolicy: 'no-cache', context });
    return data?.user?.deleted;
  },
  send: async (change, context) =>
    throwUnlessSuccessful(await (change === 'delete' ? deleteAccount : restoreAccount)(context)),
  findResult: (isDeleted, change) => isDeleted === (change === 'delete') || undefined,
  onSuccess(_isDone, change) {
    track(`settings-${change}-account-confirmed`);
    client.refetchQueries({ include: filterActiveQueryNames('AccountDetailsUserDeletionStatus') }).catch(logException);
  },
  getSuccessText: (change) => i18n.t(`account:${change}_account_modal.completed_state.title`),
});
