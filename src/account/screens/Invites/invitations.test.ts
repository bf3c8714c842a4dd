import { ApolloLink } from '@apollo/client';
import { of } from 'rxjs';

import { client } from '@/state';

import { LOVED_ONE_QUERY } from './documents';

const invitations = {
  __typename: 'InvitationTokenAndUsage',
  shareableTokenId: 'token',
  entitlement: 4,
  invitees: [
    {
      __typename: 'Invitee',
      id: 'wren',
      firstName: 'Wren',
      lastName: null,
      status: 'ACTIVATED' as const,
      deletionAt: null,
    },
  ],
};

test.each([
  ['nothing', null],
  ['no list', { ...invitations, invitees: null }],
])('keeps the cached list of invited people if the server returns %s', async (_name, invitationTokenAndUsage) => {
  client.writeQuery({ query: LOVED_ONE_QUERY, data: { invitationTokenAndUsage: invitations } });
  client.setLink(new ApolloLink(() => of({ data: { invitationTokenAndUsage } })));
  const { data } = await client.watchQuery({ query: LOVED_ONE_QUERY }).refetch();
  expect(data?.invitationTokenAndUsage?.invitees).toMatchObject([{ id: 'wren' }]);
});
