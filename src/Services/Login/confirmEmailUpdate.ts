import type { VariablesOf } from 'gql.tada';

import { withProps } from '@/app/withProps';
import { client, createChangeSender, oneForEach } from '@/state';
import type { SendingContext } from '@/state/sending/answerInTime';

import { USER_QUERY } from '../User/user.services';
import { withConfirmEmailUpdateMutation } from './documents';
import { runOperation } from './runOperation';

type Variables = VariablesOf<typeof withConfirmEmailUpdateMutation>;

const fetchUser = async (_variables: Variables, context: SendingContext) =>
  (await client.query({ query: USER_QUERY, fetchPolicy: 'no-cache', context })).data?.user;

const createConfirmation = () => {
  let before: Awaited<ReturnType<typeof fetchUser>>;
  return createChangeSender({
    look: fetchUser,
    send: async (variables: Variables, context) => {
      before ??= await fetchUser(variables, context);
      const { data } = await client.mutate({ mutation: withConfirmEmailUpdateMutation, variables, context });
      return Boolean(data);
    },
    // Somebody else may have signed in since.
    find: (now) => (now?.id === before?.id && now?.email !== before?.email) || undefined,
  });
};

/** By token, which works only once: opened again, the link must not fail for what it has done already. */
const confirmationOf = oneForEach(createConfirmation);

const added = {
  confirmEmailUpdate: (variables: Variables) =>
    runOperation(async () => ({ data: await confirmationOf(variables.emailToken)(variables) })),
};

export const withConfirmEmailUpdate = withProps(() => added);
