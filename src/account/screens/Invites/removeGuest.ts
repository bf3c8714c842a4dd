import { client, createSender } from '@/state';
import { expectDone } from '@/state/errors';

import { LOVED_ONE_QUERY, REVOKE_LOVED_ONE_MUTATION } from './documents';

/** The list may be long in coming, or not come at all. */
const showRemoval = (guestId: string) =>
  client.cache.modify({
    id: client.cache.identify({ __typename: 'Invitee', id: guestId }),
    fields: { status: () => 'REVOKED' },
  });

export const createGuestRemoval = () => {
  const send = createSender({
    look: async () => {
      const { data } = await client.query({ query: LOVED_ONE_QUERY, fetchPolicy: 'no-cache' });
      return data?.invitationTokenAndUsage?.invitees;
    },
    send: async (inviteeId: string, context) => {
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
  return async (guestId: string) => {
    await send(guestId);
    showRemoval(guestId);
  };
};
