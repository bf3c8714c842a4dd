import type { VariablesOf } from 'gql.tada';

import { logException } from '@/app/logging';
import { withProps } from '@/app/withProps';
import { showToast } from '@/design/Toast';
import { i18n } from '@/localisation';
import { createListeners } from '@/platform/live';
import { client, createEntrySender, watched } from '@/state';
import type { SendingContext } from '@/state/sending/deliver';

import { USER_QUERY } from '../User/user.services';
import { withConfirmEmailUpdateMutation } from './documents';
import { runOperation } from './runOperation';

type Variables = VariablesOf<typeof withConfirmEmailUpdateMutation>;

interface Confirmation extends Variables {
  /** As the device knows it, should the service not tell in time. */
  formerAddress: string | null | undefined;
}

const fetchUser = async (context: SendingContext) =>
  (await client.query({ query: USER_QUERY, fetchPolicy: 'no-cache', context })).data?.user;

const corrections = createListeners<void>();

/** Hears when an address was confirmed although that was told as failed. */
export const onEmailConfirmedAfterAll = corrections.add;

const confirmations = createEntrySender({
  look: (_confirmation: Confirmation, context) => fetchUser(context),
  before: { look: fetchUser, guess: () => undefined },
  send: async ({ emailToken }, context) => {
    const variables = { emailToken };
    const { data } = await client.mutate({ mutation: withConfirmEmailUpdateMutation, variables, context });
    return Boolean(data);
  },
  find(now, { formerAddress }, before) {
    const earlier = before?.email ?? formerAddress;
    return Boolean(earlier && now?.email && now.email !== earlier) || undefined;
  },
  isSame: ({ emailToken }, earlier) => emailToken === earlier.emailToken,
  // A token works only once.
  mayRepeat: () => true,
  tellAfterAll() {
    showToast({ text: i18n.t('account:profile.messages.confirm_email_update_success') });
    corrections.tell();
    client.refetchQueries({ include: watched('withUser')() }).catch(logException);
  },
});

const added = {
  confirmEmailUpdate: (variables: Variables) =>
    runOperation(async () => {
      const formerAddress = client.readQuery({ query: USER_QUERY })?.user?.email;
      return { data: await confirmations.send({ ...variables, formerAddress }, {}) };
    }),
};

export const withConfirmEmailUpdate = withProps(() => added);
