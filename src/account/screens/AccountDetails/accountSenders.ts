import type { DefaultContext } from '@apollo/client';

import { client, createSender } from '@/state';
import { expectDone } from '@/state/errors';

import { DELETE_USER_MUTATION, RESTORE_USER_MUTATION, USER_DELETION_STATUS_QUERY } from './documents';

type Run = (context: DefaultContext) => Promise<boolean | null | undefined>;

const createAccountSender = (isDeletion: boolean, run: Run) =>
  createSender({
    look: async () => {
      const { data } = await client.query({ query: USER_DELETION_STATUS_QUERY, fetchPolicy: 'no-cache' });
      return data?.user?.deleted;
    },
    send: async (_nothing: void, context) => expectDone(await run(context)),
    find: (isDeleted) => isDeleted === isDeletion || undefined,
  });

export const createDeletion = () =>
  createAccountSender(true, async (context) => {
    const { data } = await client.mutate({ mutation: DELETE_USER_MUTATION, context });
    return data?.deleteUser?.success;
  });

export const createRestoration = () =>
  createAccountSender(false, async (context) => {
    const { data } = await client.mutate({ mutation: RESTORE_USER_MUTATION, context });
    return data?.restoreUser?.success;
  });
