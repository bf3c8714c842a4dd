import { logException } from '@/app/logging';
import { client, createIdempotentChangeSender, filterActiveQueryNames } from '@/state';
import { throwUnlessSuccessful } from '@/state/errors';

import { LOVED_ONE_QUERY, REVOKE_LOVED_ONE_MUTATION } from './documents';

/** Shows the removal at once, because refetching the list may be slow or fail. */
const showRemoval = (guestId: string) =>
  client.cache.modify({
    id: client.cache.identify({ __typename: 'Invitee', id: guestId }),
    fields: { status: () => 'REVOKED' },
  });

/** Removes a guest whom the user has invited. The input is the guest's ID. */
export const guestRemovalSender = createIdempotentChangeSender({
  fetchCurrentValue: async (_guestId: string, context) => {
    const { data } = await client.query({ query: LOVED_ONE_QUERY, fetchPolicy: 'no-cache', context });
    return data?.invitationTokenAndUsage?.invitees;
  },
  send: async (inviteeId, context) => {
    const { data } = await client.mutate({
      mutation: REVOKE_LOVED_ONE_MUTATION,
      variables: { input: { inviteeId } },
      context,
    });
    return throwUnlessSuccessful(data?.revokeInvitationForInvitee?.tokenIsRevoked);
  },
  findResult: (guests, guestId) =>
    guests?.every((guest) => guest?.id !== guestId || guest.status === 'REVOKED') || undefined,
  getId: (guestId) => guestId,
  onSuccess(_isDone, guestId) {
    showRemoval(guestId);
    client.refetchQueries({ include: filterActiveQueryNames('InvitationTokenAndUsage') }).catch(logException);
  },
});
