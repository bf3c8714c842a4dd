import { getSentAtTimestamp } from '@/app/tracking/serverside';
import { client, createSender, getNew } from '@/state';

import { readCheckIns } from '../moods/checkIns';
import { CREATE_CHECK_IN_MUTATION, PAGINATED_CHECK_IN_SCORES_QUERY } from '../moods/documents';
import type { MoodTrackerParamList } from './routes';

interface NewCheckIn extends Pick<MoodTrackerParamList['CheckinNote'], 'mood' | 'feelings'> {
  note: string;
}

const getFeelingIds = ({ feelings }: Pick<NewCheckIn, 'feelings'>) => feelings.map(({ id }) => id).sort();

/** By all that was entered, the feelings in any order. */
export const isSame = (one: NewCheckIn, other: NewCheckIn) =>
  one.mood === other.mood && one.note === other.note && `${getFeelingIds(one)}` === `${getFeelingIds(other)}`;

const fetchLatest = async () => {
  const { data } = await client.query({
    query: PAGINATED_CHECK_IN_SCORES_QUERY,
    variables: { first: 5 },
    fetchPolicy: 'no-cache',
  });
  return readCheckIns(data?.paginatedCheckIns?.edges?.map((edge) => edge?.node ?? null));
};

/** One for each check-in. It gives the id. */
export const createCheckInSender = () =>
  createSender({
    look: fetchLatest,
    lookBefore: fetchLatest,
    getEarlier: (now, moment) => now.filter(({ createdAt }) => Date.parse(createdAt) < moment),
    send: async ({ mood, feelings, note }: NewCheckIn, context) => {
      const { data } = await client.mutate({
        mutation: CREATE_CHECK_IN_MUTATION,
        variables: {
          input: {
            mood,
            feelingIds: feelings.map(({ id }) => id),
            note,
            clientSentAtUtcTimestamp: getSentAtTimestamp(),
          },
        },
        context,
      });
      const id = data?.createCheckIn?.checkIn?.id;
      if (!id) throw new Error('The service has not said which check-in it made.');
      return id;
    },
    find: (now, checkIn, before) => getNew(now, before).find((recorded) => isSame(recorded, checkIn))?.id,
  });
