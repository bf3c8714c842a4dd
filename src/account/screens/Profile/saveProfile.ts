import { logException } from '@/app/logging';
import { ASSISTANT_USER_QUERY } from '@/Assistant/core';
import { UPDATE_USER_MUTATION, USER_COUNTRY_STATE_QUERY, USER_QUERY } from '@/Services/User/user.services';
import { client, createChangeSender, createEntrySender } from '@/state';
import { expectDone } from '@/state/errors';
import type { IsWaitedFor, SendingContext } from '@/state/sending/answerInTime';
import { getSession } from '@/state/session';
import { readLocation } from '@/Talk';

import { getChangedFields, isSaved, type ProfileValues, readProfile, toUserInput } from './profileForm';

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

const look = async (_change: ProfileChange, context: SendingContext) => {
  const [person, place] = await Promise.all([
    client.query({ query: USER_QUERY, fetchPolicy: 'no-cache', context }),
    client.query({ query: USER_COUNTRY_STATE_QUERY, fetchPolicy: 'no-cache', context }),
  ]);
  const user = place.data?.user;
  return readProfile(person.data?.user, { userId: user?.id, ...readLocation(user) });
};

const send = async ({ values, saved }: ProfileChange, context: SendingContext) => {
  const variables = { userInput: toUserInput(values, saved) };
  const { data } = await client.mutate({ mutation: UPDATE_USER_MUTATION, variables, context });
  expectDone(data?.updateUser);
  return values;
};

const find = (now: ProfileValues, { values, saved }: ProfileChange) =>
  isSaved(values, now, saved) ? values : undefined;

const change = createChangeSender({ look, send, find });

/** What is being saved. A form that was opened meanwhile doesn't know of it, and would undo it. */
let underWay: { session: AbortSignal; edits: ProfileValues } | undefined;

const saveTogether = async ({ values, saved }: ProfileChange, isWaitedFor: IsWaitedFor) => {
  const session = getSession();
  const edits = {
    ...(underWay?.session === session && underWay.edits),
    ...Object.fromEntries(getChangedFields(values, saved).map((name) => [name, values[name]])),
  };
  const saving = { session, edits };
  underWay = saving;
  try {
    return await change({ values: { ...values, ...edits }, saved }, isWaitedFor);
  } finally {
    if (underWay === saving) underWay = undefined;
  }
};

/** For one form. */
export const createProfileSaving = () => {
  // The service mails a link each time it gets a new address.
  const createEntry = () => createEntrySender({ look, send, find });
  let enter = createEntry();

  const save = async ({ values, saved }: ProfileChange, isWaitedFor: IsWaitedFor): Promise<void> => {
    if (values.emailAddress === saved.emailAddress) {
      await saveTogether({ values, saved }, isWaitedFor);
      return;
    }
    const arrived = await enter({ values, saved }, isWaitedFor);
    enter = createEntry();
    // What was sent at an earlier press counts only for the words that it had.
    if (getChangedFields(values, arrived).length > 0) await save({ values, saved: arrived }, isWaitedFor);
  };

  return async (...sending: Parameters<typeof save>) => {
    await save(...sending);
    refreshScreens().catch(logException);
  };
};
