import { track } from '@/app/tracking';
import { getSentAtTimestamp } from '@/app/tracking/serverside';
import { createListeners } from '@/platform/live';
import { logGraphQLErrorExceptExcluded } from '@/Services';
import { client, createChangeSender, watched } from '@/state';
import type { IsWaitedFor } from '@/state/sending/answerInTime';
import { isRefused } from '@/state/errors';
import { getSession } from '@/state/session';

import { withSeriesDayProgressQuery } from '../data/documents';
import { getCompletedSegmentIds } from '../data/useSeriesDayProgress';
import { RECORD_SERIES_SEGMENT_COMPLETED_MUTATION } from './documents';

/** A segment and its place in the course. */
export interface SegmentCompletionInfo {
  /** The day's id. */
  sessionId: string;
  /** From 1, as the segment's. */
  dayNumber: number;
  isLastDay: boolean;
  isLastSegment: boolean;
  segmentId: string;
  segmentNumber: number;
  segmentTitle: string;
  seriesId: string;
  slug: string;
  /** Somebody is going through it again. */
  complete: boolean;
  exploreCategoryId: string | null;
}

export interface FinishedSegment extends SegmentCompletionInfo {
  /** Spent on it. */
  seconds: number;
  /** By the device's clock, in milliseconds. */
  finishedAt: number;
}

export const trackCompletion = ({ isLastDay, isLastSegment, ...segment }: SegmentCompletionInfo) => {
  const { seriesId, slug: seriesSlug, sessionId: dayId, dayNumber } = segment;
  track('series-segment-completed', {
    segmentTitle: segment.segmentTitle,
    segmentId: segment.segmentId,
    segmentNumber: segment.segmentNumber,
    dayId,
    dayNumber,
    seriesSlug,
    seriesId,
    isInitial: !segment.complete,
    exploreCategoryId: segment.exploreCategoryId,
  });
  if (isLastDay && isLastSegment) track('series-completed', { seriesId, seriesSlug });
  if (isLastSegment) track('series-day-completed', { seriesId, dayId, seriesSlug, dayNumber });
};

const createSegmentSender = () =>
  createChangeSender({
    look: async ({ slug, seriesId, sessionId }: FinishedSegment, context) => {
      const { data } = await client.query({
        query: withSeriesDayProgressQuery,
        variables: { slug, seriesId, id: sessionId },
        fetchPolicy: 'network-only',
        context,
      });
      return data ? getCompletedSegmentIds(data) : [];
    },
    send: async ({ sessionId, seconds, segmentId, seriesId, exploreCategoryId }, context) => {
      const input = {
        sessionId,
        secondsToCompleteSegment: seconds,
        segmentId,
        seriesId,
        exploreCategoryId,
        clientSentAtUtcTimestamp: getSentAtTimestamp(),
      };
      await client
        .mutate({ mutation: RECORD_SERIES_SEGMENT_COMPLETED_MUTATION, variables: { input }, context })
        .catch((error: unknown) => {
          logGraphQLErrorExceptExcluded(error);
          throw error;
        });
      return true;
    },
    find: (now, { segmentId }) => now.includes(segmentId) || undefined,
    isSame: () => true,
  });

/** Before a failed recording is tried again, in milliseconds. Each further one waits twice as long. */
const FIRST_PAUSE = 15_000;

interface Recording {
  finished: FinishedSegment;
  send: ReturnType<typeof createSegmentSender>;
  hasFailed: boolean;
}

/** What the service hasn't got yet from whoever is signed in, by the segments' ids. */
const unrecorded = new WeakMap<AbortSignal, Map<string, Recording>>();
const listeners = createListeners<FinishedSegment>();

export const onSegmentFinished = listeners.add;

const getRecordings = () => {
  const session = getSession();
  const recordings = unrecorded.get(session) ?? new Map<string, Recording>();
  unrecorded.set(session, recordings);
  return recordings;
};

/** Finished segments of a day that the service may not know of yet. The last one counts only when it does. */
export const getUnrecordedIds = (dayId: string) =>
  [...getRecordings().values()].flatMap(({ finished: { sessionId, isLastSegment, segmentId } }) =>
    sessionId === dayId && !isLastSegment ? segmentId : [],
  );

const tellFinished = (finished: FinishedSegment) => {
  trackCompletion(finished);
  listeners.tell(finished);
};

const record = async (recording: Recording, isWaitedFor: IsWaitedFor, time = FIRST_PAUSE): Promise<boolean> => {
  const session = getSession();
  const recordings = getRecordings();
  const { finished, send } = recording;
  recording.hasFailed = false;
  try {
    await send(finished, isWaitedFor);
  } catch (error) {
    recording.hasFailed = true;
    const retry = () => {
      const isMissing = recordings.get(finished.segmentId) === recording && recording.hasFailed;
      if (isMissing && !session.aborted) void record(recording, () => false, time * 2);
    };
    // Nobody waits for it, so nobody would try again.
    if (!finished.isLastSegment && !isRefused(error)) setTimeout(retry, time);
    return false;
  }
  // What was looked up after a sign-out may be the next person's.
  if (session.aborted) return false;
  // Whoever has pressed again hears it from that press.
  if (recordings.get(finished.segmentId) !== recording) return true;
  recordings.delete(finished.segmentId);
  if (finished.isLastSegment) tellFinished(finished);
  // The screens that show how far somebody has come may have asked before.
  void client.refetchQueries({ include: watched('SeriesDays', 'seriesDaysCompleted', 'SeriesDayProgress')() });
  for (const other of recordings.values()) if (other.hasFailed) void record(other, () => false);
  return true;
};

/**
 * Says whether the service has it. Only the end of a day waits for that: any other segment leads on at once. What failed
 * goes along with the next that arrives.
 */
export const recordSegment = (finished: FinishedSegment, isWaitedFor: IsWaitedFor) => {
  const recordings = getRecordings();
  const { send } = recordings.get(finished.segmentId) ?? { send: createSegmentSender() };
  const recording = { finished, send, hasFailed: false };
  recordings.set(finished.segmentId, recording);
  if (!finished.isLastSegment) tellFinished(finished);
  return record(recording, isWaitedFor);
};
