import type { VariablesOf } from 'gql.tada';

import { ASSISTANT_USER_QUERY } from '@/Assistant/core';
import { UPDATE_USER_MUTATION, USER_COUNTRY_STATE_QUERY, USER_QUERY } from '@/Services/User/user.services';
import { client } from '@/state';

/** Every screen that shows something of it has the new answer soon after. Rejects when nothing was saved. */
export const saveProfile = async (userInput: VariablesOf<typeof UPDATE_USER_MUTATION>['userInput']) => {
  const { data } = await client.mutate({
    mutation: UPDATE_USER_MUTATION,
    variables: { userInput },
    refetchQueries: [{ query: ASSISTANT_USER_QUERY }, { query: USER_COUNTRY_STATE_QUERY }, { query: USER_QUERY }],
  });
  if (!data?.updateUser) throw new Error('The service has not saved the profile.');
};
