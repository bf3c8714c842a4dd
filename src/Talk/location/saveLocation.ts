import { UPDATE_USER_MUTATION, USER_COUNTRY_STATE_QUERY } from '@/Services/User/user.services';
import { client, watched } from '@/state';

const toAttribute = (value: string) => ({ __typename: 'UserAttribute', value });

/** Every screen that asks where the person lives has the new answer at once. Rejects when it wasn't saved. */
export const saveLocation = async (userId: string, country: string, state: string): Promise<void> => {
  const { data } = await client.mutate({
    mutation: UPDATE_USER_MUTATION,
    variables: { userInput: { country, state } },
    refetchQueries: watched('withUser'),
  });
  if (!data?.updateUser) throw new Error('The service has not saved the location.');

  const user = { __typename: 'User', id: userId, country: toAttribute(country), state: toAttribute(state) };
  client.writeQuery({ query: USER_COUNTRY_STATE_QUERY, data: { user } });
};
