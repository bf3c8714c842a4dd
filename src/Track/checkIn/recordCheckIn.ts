import { getSentAtTimestamp } from '@/app/tracking/serverside';
import { client, sendOrFind, watched } from '@/state';

import { readCheckIns } from '../moods/checkIns';
import { CREATE_CHECK_IN_MUTATION, PAGINATED_CHECK_IN_SCORES_QUERY } from '../moods/documents';
import type { MoodTrackerParamList } from './routes';

/** In milliseconds. */
const CLOCK_DIFFERENCE = 5 * 60 * 1000;

interface NewCheckIn extends Pick<MoodTrackerParamList['CheckinNote'], 'mood' | 'feelings'> {
  note: string;
  begunAt: Date;
}

const send = async ({ mood, feelings, note }: NewCheckIn) => {
  const { data } = await client.mutate({
    mutation: CREATE_CHECK_IN_MUTATION,
    variables: {
      input: { mood, feelingIds: feelings.map(({ id }) => id), note, clientSentAtUtcTimestamp: getSentAtTimestamp() },
    },
    refetchQueries: watched('getCheckInScores'),
  });
  const id = data?.createCheckIn?.checkIn?.id;
  if (!id) throw new Error('The service has not said which check-in it made.');
  return id;
};

const find = async ({ mood, note, begunAt }: NewCheckIn) => {
  const { data } = await client.query({
    query: PAGINATED_CHECK_IN_SCORES_QUERY,
    variables: { first: 1 },
    fetchPolicy: 'no-cache',
    context: { timeout: 3000 },
  });
  const [latest] = readCheckIns(data?.paginatedCheckIns?.edges?.map((edge) => edge?.node ?? null));
  const isSame =
    latest?.mood === mood &&
    latest.note === note &&
    new Date(latest.createdAt).getTime() > begunAt.getTime() - CLOCK_DIFFERENCE;
  if (!isSame) return undefined;
  void client.refetchQueries({ include: watched('getCheckInScores')() });
  return latest.id;
};

/** Returns the check-in's id. */
export const recordCheckIn = (checkIn: NewCheckIn, isRetry: boolean) =>
  sendOrFind({ send: () => send(checkIn), find: () => find(checkIn), wasTried: isRetry });
