import { logException } from '@/app/logging';
import { UPDATE_USER_MUTATION, USER_COUNTRY_STATE_QUERY } from '@/Services/User/user.services';
import { client, createSender, watched } from '@/state';
import { expectDone } from '@/state/errors';

import { readLocation } from './locationRules';

interface Residence {
  userId: string;
  country: string;
  /** Empty where the country asks for none. */
  state: string;
}

const toAttribute = (value: string) => ({ __typename: 'UserAttribute', value });

/** For one form. Every screen that asks where the person lives has the new answer at once. Rejects when it wasn't saved. */
export const createLocationSaving = () => {
  const send = createSender({
    look: async () => {
      const { data } = await client.query({ query: USER_COUNTRY_STATE_QUERY, fetchPolicy: 'no-cache' });
      return readLocation(data?.user);
    },
    send: async ({ country, state }: Residence, context) => {
      const variables = { userInput: { country, state } };
      const { data } = await client.mutate({ mutation: UPDATE_USER_MUTATION, variables, context });
      return expectDone(data?.updateUser);
    },
    find: (stored, { country, state }) => (stored.country === country && (stored.state ?? '') === state) || undefined,
  });

  return async (residence: Residence): Promise<void> => {
    await send(residence);
    const { userId, country, state } = residence;
    const user = { __typename: 'User', id: userId, country: toAttribute(country), state: toAttribute(state) };
    client.writeQuery({ query: USER_COUNTRY_STATE_QUERY, data: { user } });
    client.refetchQueries({ include: watched('withUser')() }).catch(logException);
  };
};
