import { client, createChangeSender, oneForEach } from '@/state';
import { expectDone } from '@/state/errors';
import type { IsWaitedFor } from '@/state/sending/answerInTime';

import { LOVED_ONE_QUERY, REVOKE_LOVED_ONE_MUTATION } from './documents';

/** The list may be long in coming, or not come at all. */
const showRemoval = (guestId: string) =>
  client.cache.modify({
    id: client.cache.identify({ __typename: 'Invitee', id: guestId }),
    fields: { status: () => 'REVOKED' },
  });

const createRemoval = () =>
  createChangeSender({
    look: async (_inviteeId: string, context) => {
      const { data } = await client.query({ query: LOVED_ONE_QUERY, fetchPolicy: 'no-cache', context });
      return data?.invitationTokenAndUsage?.invitees;
    },
    send: async (inviteeId, context) => {
      const { data } = await client.mutate({
        mutation: REVOKE_LOVED_ONE_MUTATION,
        variables: { input: { inviteeId } },
        context,
      });
      return expectDone(data?.revokeInvitationForInvitee?.tokenIsRevoked);
    },
    find: (guests, inviteeId) =>
      guests?.every((guest) => guest?.id !== inviteeId || guest.status === 'REVOKED') || undefined,
  });

/** By the id of the guest. */
const removalOf = oneForEach(createRemoval);

export const removeGuest = async (guestId: string, isWaitedFor: IsWaitedFor) => {
  await removalOf(guestId)(guestId, isWaitedFor);
  showRemoval(guestId);
};
