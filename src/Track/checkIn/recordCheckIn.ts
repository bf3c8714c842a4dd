import { DeviceEventEmitter } from 'react-native';

import { track } from '@/app/tracking';
import { getSentAtTimestamp } from '@/app/tracking/serverside';
import { client, createExactlyOnceSender, getAddedItems } from '@/state';
import type { ApolloRequestContext } from '@/state/sending/sendAndVerifySuccess';

import { checkInRecordedEvent } from '../checkInRecordedEvent';
import { readCheckIns } from '../moods/checkIns';
import { CREATE_CHECK_IN_MUTATION, PAGINATED_CHECK_IN_SCORES_QUERY } from '../moods/documents';
import { checkInDraft, type CheckInInput } from './useCheckInInput';

interface NewCheckIn extends CheckInInput {
  /** Only for analytics. */
  feelingNames: readonly string[];
}

type CheckInContent = Omit<CheckInInput, 'runId'>;

/** Compares the mood, the note and the feelings. The order of the feelings doesn't matter. */
export const hasSameCheckInContent = (one: CheckInContent, other: CheckInContent) =>
  one.mood === other.mood &&
  one.note === other.note &&
  `${[...one.feelingIds].sort()}` === `${[...other.feelingIds].sort()}`;

const fetchLatest = async (context: ApolloRequestContext) => {
  const { data } = await client.query({
    query: PAGINATED_CHECK_IN_SCORES_QUERY,
    variables: { first: 5 },
    fetchPolicy: 'no-cache',
    context,
  });
  return readCheckIns(data?.paginatedCheckIns?.edges?.map((edge) => edge?.node ?? null));
};

export const checkInSender = createExactlyOnceSender({
  fetchRecords: (_checkIn: NewCheckIn, context) => fetchLatest(context),
  recordsBeforeSubmission: {
    fetch: fetchLatest,
    estimate: (now, moment) => now.filter(({ createdAt }) => Date.parse(createdAt) < moment),
  },
  send: async ({ mood, feelingIds, note }, context) => {
    const { data } = await client.mutate({
      mutation: CREATE_CHECK_IN_MUTATION,
      variables: {
        input: { mood, feelingIds: [...feelingIds], note, clientSentAtUtcTimestamp: getSentAtTimestamp() },
      },
      // The server has saved the input even if it can't return all fields.
      context: { ...context, allowsMissingFields: true },
    });
    const id = data?.createCheckIn?.checkIn?.id;
    if (!id) throw new Error('The response lacks the ID of the new check-in.');
    return id;
  },
  findResult: (now, checkIn, before) =>
    getAddedItems(now, before).find(({ feelings, ...recorded }) =>
      hasSameCheckInContent({ ...recorded, feelingIds: feelings.map(({ id }) => id) }, checkIn),
    )?.id,
  // The user may close the flow during a slow submission, and then enter the same check-in again. So a check-in with
  // the same content isn't recorded twice, even if its `runId` is new.
  isSameInput: (checkIn, earlier) => checkIn.runId === earlier.runId || hasSameCheckInContent(checkIn, earlier),
  draft: checkInDraft,
  onSuccess(checkInId, { mood, feelingNames, note }) {
    DeviceEventEmitter.emit(checkInRecordedEvent);
    track('checkin-completed', {
      checkInId,
      mood,
      feelings: feelingNames,
      commentLength: note.length,
    });
  },
});
