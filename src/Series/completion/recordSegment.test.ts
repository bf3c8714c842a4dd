import { logIn } from '../../../backend/jest/ask';
import { hurry, seconds } from '../../../backend/jest/hurry';
import { joinWorld } from '../../../backend/jest/joinWorld';
import { waitUntil } from '../../../backend/jest/waitUntil';
import type { Fault, TestWorld } from '../../../backend/testing';
import { SecureStoreKey } from '@/app/secureStorage';
import { startSession } from '@/Auth';
import { logout, LogoutReason } from '@/Auth/logout/logout';
import { secureStore } from '@/platform/secureStore';
import { cache, initializeCache, saveCache } from '@/state';
import { endSession } from '@/state/session';

import { type FinishedSegment, recordKeptSegments, recordSegment } from './recordSegment';

const slug = 'better-nights';

const finish = (segmentNumber: number, seconds: number): FinishedSegment => ({
  sessionId: `day-${slug}-1`,
  dayNumber: 1,
  isLastDay: false,
  isLastSegment: false,
  segmentId: `segment-${slug}-1-${segmentNumber}`,
  segmentNumber,
  segmentTitle: '',
  seriesId: `course-${slug}`,
  slug,
  complete: false,
  exploreCategoryId: null,
  seconds,
  finishedAt: 0,
});

const signIn = async (world: TestWorld, ...login: [email?: string, password?: string]) => {
  await secureStore.set(SecureStoreKey.UserToken, await logIn(world, ...login));
  await startSession('CREDENTIALS');
};

/** Each with its time. */
const getRecorded = async (world: TestWorld, personId = 'person-maya') => {
  const { people } = await world.change({});
  const { completedSegments = [] } = people.find(({ id }) => id === personId) ?? {};
  const recorded = completedSegments.filter(({ courseId }) => courseId === `course-${slug}`);
  // A busy machine counts as a silent network, and sends it again. That does no harm.
  return [...new Set(recorded.map(({ segmentId, seconds }) => `${segmentId} ${seconds}`))].sort();
};

/** Ends the app, and opens a course in the next. */
const restart = async () => {
  await saveCache();
  endSession();
  cache.restore({});
  await initializeCache();
  void recordKeptSegments();
};

const somebodyWaits = { isWaitedFor: () => true };

const look = 'SeriesDayProgress';
const record = 'RecordSeriesSegmentCompleted';

let stopHurrying: () => void;

beforeEach(() => {
  stopHurrying = hurry();
});

afterEach(() => stopHurrying());

test.each<[string, Fault, boolean]>([
  ['it is refused', { operation: record, refusal: 'Not today.' }, false],
  ['the service fails', { operation: record, status: 500 }, false],
  ['the answer is lost', { operation: record, cut: true }, true],
  ['the answer is late', { operation: record, slow: seconds(15) }, true],
  ['nobody says what is there', { operation: look, refusal: 'Not today.' }, true],
])('when %s, a segment is there, with its time', async (_name, fault, isRecorded) => {
  const world = await joinWorld();
  await signIn(world);
  await world.setFaults(fault);
  expect(await recordSegment(finish(1, 70), somebodyWaits)).toBe(isRecorded);
  expect(await getRecorded(world)).toHaveLength(isRecorded ? 1 : 0);

  await world.setFaults();
  expect(await recordSegment(finish(2, 50), somebodyWaits)).toBe(true);
  await waitUntil('both are recorded', async () => (await getRecorded(world)).length > 1);
  expect(await getRecorded(world)).toEqual([`segment-${slug}-1-1 70`, `segment-${slug}-1-2 50`]);
});

test.each<[string, boolean, Fault, FinishedSegment]>([
  ['the service is down', true, { operation: record, status: 503 }, finish(1, 70)],
  ['it is refused', false, { operation: record, refusal: 'Not today.' }, finish(1, 70)],
  ['it is told as failed', false, { operation: record, status: 503 }, { ...finish(1, 70), isLastSegment: true }],
])('when %s, a finished segment outlives the end of the app: %s', async (_name, isKept, fault, finished) => {
  const world = await joinWorld();
  await signIn(world);
  await world.setFaults(fault);
  expect(await recordSegment(finished, somebodyWaits)).toBe(false);

  await world.setFaults();
  await restart();
  expect(await recordSegment(finish(2, 50), somebodyWaits)).toBe(true);
  if (isKept) await waitUntil('both are recorded', async () => (await getRecorded(world)).length > 1);
  expect(await getRecorded(world)).toHaveLength(isKept ? 2 : 1);
});

test('what somebody has finished is never recorded for the next who signs in', async () => {
  const world = await joinWorld();
  await signIn(world);
  await world.setFaults({ operation: record, status: 503 });
  expect(await recordSegment(finish(1, 70), somebodyWaits)).toBe(false);
  await logout({ logOutReason: LogoutReason.DROPDOWN_CLICKED });

  await world.setFaults();
  await signIn(world, 'jonas@harbourpine.example', 'quiet-forest-3');
  await restart();
  expect(await recordSegment(finish(2, 50), somebodyWaits)).toBe(true);
  expect(await getRecorded(world, 'person-jonas')).toEqual([`segment-${slug}-1-2 50`]);
});
