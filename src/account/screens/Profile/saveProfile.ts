import { logException } from '@/app/logging';
import { ASSISTANT_USER_QUERY } from '@/Assistant/core';
import { UPDATE_USER_MUTATION, USER_COUNTRY_STATE_QUERY, USER_QUERY } from '@/Services/User/user.services';
import { client, createSender } from '@/state';
import { expectDone } from '@/state/errors';
import { readLocation } from '@/Talk';

import { isSaved, type ProfileValues, readProfile, toUserInput } from './profileForm';

interface ProfileChange {
  values: ProfileValues;
  saved: ProfileValues;
}

/** Every screen that shows something of it has the new answer soon after. */
const refreshScreens = () =>
  Promise.all([
    client.query({ query: ASSISTANT_USER_QUERY, fetchPolicy: 'network-only' }),
    client.query({ query: USER_COUNTRY_STATE_QUERY, fetchPolicy: 'network-only' }),
    client.query({ query: USER_QUERY, fetchPolicy: 'network-only' }),
  ]);

export const createProfileSaving = () => {
  const send = createSender({
    look: async () => {
      const [person, place] = await Promise.all([
        client.query({ query: USER_QUERY, fetchPolicy: 'no-cache' }),
        client.query({ query: USER_COUNTRY_STATE_QUERY, fetchPolicy: 'no-cache' }),
      ]);
      const user = place.data?.user;
      return readProfile(person.data?.user, { userId: user?.id, ...readLocation(user) });
    },
    send: async ({ values, saved }: ProfileChange, context) => {
      const variables = { userInput: toUserInput(values, saved) };
      const { data } = await client.mutate({ mutation: UPDATE_USER_MUTATION, variables, context });
      return expectDone(data?.updateUser);
    },
    find: (now, { values, saved }) => isSaved(values, now, saved) || undefined,
  });
  return async (change: ProfileChange) => {
    await send(change);
    refreshScreens().catch(logException);
  };
};
