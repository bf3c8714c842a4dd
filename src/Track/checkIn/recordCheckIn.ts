import { DeviceEventEmitter } from 'react-native';

import { track } from '@/app/tracking';
import { getSentAtTimestamp } from '@/app/tracking/serverside';
import { client, createEntrySender, getNew } from '@/state';
import type { IsWaitedFor, SendingContext } from '@/state/sending/answerInTime';
import { getSession } from '@/state/session';

import { checkInRecordedEvent } from '../checkInRecordedEvent';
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

const fetchLatest = async (context: SendingContext) => {
  const { data } = await client.query({
    query: PAGINATED_CHECK_IN_SCORES_QUERY,
    variables: { first: 5 },
    fetchPolicy: 'no-cache',
    context,
  });
  return readCheckIns(data?.paginatedCheckIns?.edges?.map((edge) => edge?.node ?? null));
};

interface RecordedCheckIn extends NewCheckIn {
  id: string;
}

const createCheckInSender = (onRecorded: () => void) =>
  createEntrySender({
    look: (_checkIn: NewCheckIn, context) => fetchLatest(context),
    lookBefore: fetchLatest,
    getEarlier: (now, moment) => now.filter(({ createdAt }) => Date.parse(createdAt) < moment),
    send: async (checkIn, context): Promise<RecordedCheckIn> => {
      const { mood, feelings, note } = checkIn;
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
      return { ...checkIn, id };
    },
    find: (now, checkIn, before) => getNew(now, before).find((recorded) => isSame(recorded, checkIn)),
    onRecorded({ id, mood, feelings, note }) {
      onRecorded();
      DeviceEventEmitter.emit(checkInRecordedEvent);
      track('checkin-completed', {
        checkInId: id,
        mood,
        feelings: feelings.map(({ name }) => name),
        commentLength: note.length,
      });
    },
  });

/** How long a check-in may be under way, with the wait for an earlier sending. In milliseconds. */
const LONGEST_WAY = 90_000;

/** Nobody knows yet what has become of it. */
let underWay:
  | { checkIn: NewCheckIn; session: AbortSignal; until: number; record: ReturnType<typeof createCheckInSender> }
  | undefined;

/**
 * One for each check-in. It gives what was recorded, which an earlier press may have sent. Whoever closes a check-in that
 * takes long, and enters the same anew, goes on with the first.
 */
export const createCheckInRecorder = () => {
  const record = createCheckInSender(() => {
    underWay = undefined;
  });
  return (checkIn: NewCheckIn, isWaitedFor: IsWaitedFor) => {
    const session = getSession();
    const isUnderWay =
      underWay?.session === session && Date.now() < underWay.until && isSame(underWay.checkIn, checkIn);
    const latest = underWay && isUnderWay ? underWay : { checkIn, session, until: Date.now() + LONGEST_WAY, record };
    underWay = latest;
    return latest.record(checkIn, isWaitedFor);
  };
};
