import { track } from '@/app/tracking';
import { getSentAtTimestamp } from '@/app/tracking/serverside';
import { createListeners } from '@/platform/live';
import { logGraphQLErrorExceptExcluded } from '@/Services';
import { client, createSender } from '@/state';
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
  createSender({
    look: async ({ slug, seriesId, sessionId }: FinishedSegment) => {
      const { data } = await client.query({
        query: withSeriesDayProgressQuery,
        variables: { slug, seriesId, id: sessionId },
        fetchPolicy: 'network-only',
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
  });

interface Recording {
  finished: FinishedSegment;
  send: ReturnType<typeof createSegmentSender>;
  underWay?: Promise<boolean>;
}

/** What the service hasn't got yet from whoever is signed in, by the segments' ids. */
const unrecorded = new WeakMap<AbortSignal, Map<string, Recording>>();
const finishedIds = createListeners<string>();

export const onSegmentFinished = finishedIds.add;
export const tellSegmentFinished = finishedIds.tell;

const getRecordings = (session: AbortSignal) => {
  const recordings = unrecorded.get(session) ?? new Map<string, Recording>();
  unrecorded.set(session, recordings);
  return recordings;
};

const send = async (recording: Recording, session: AbortSignal) => {
  const { finished } = recording;
  const isRecorded = await recording.send(finished).catch(() => false);
  recording.underWay = undefined;
  // What was looked up after a sign-out may be the next person's.
  if (!isRecorded || session.aborted) return false;
  getRecordings(session).delete(finished.segmentId);
  trackCompletion(finished);
  tellSegmentFinished(finished.segmentId);
  return true;
};

/**
 * Says whether the service has it. Whoever opens and finishes a segment again while it is recorded doesn't send it twice,
 * and what failed before goes along with the next that arrives.
 */
export const recordSegment = async (finished: FinishedSegment) => {
  const session = getSession();
  const recordings = getRecordings(session);
  const record = (recording: Recording) => (recording.underWay ??= send(recording, session));

  const recording = recordings.get(finished.segmentId) ?? { finished, send: createSegmentSender() };
  recording.finished = finished;
  recordings.set(finished.segmentId, recording);
  const isRecorded = await record(recording);
  if (isRecorded) for (const failed of recordings.values()) void record(failed);
  return isRecorded;
};
