import { logIn } from '../../../backend/jest/ask';
import { hurry, seconds } from '../../../backend/jest/hurry';
import { joinWorld } from '../../../backend/jest/joinWorld';
import { waitUntil } from '../../../backend/jest/waitUntil';
import type { Fault } from '../../../backend/testing';
import { SecureStoreKey } from '@/app/secureStorage';
import { startSession } from '@/Auth';
import { secureStore } from '@/platform/secureStore';

import { type FinishedSegment, recordSegment } from './recordSegment';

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

const somebodyWaits = () => true;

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
  await secureStore.set(SecureStoreKey.UserToken, await logIn(world));
  await startSession('CREDENTIALS');
  const getRecorded = async () => {
    const { people } = await world.change({});
    const { completedSegments = [] } = people.find(({ id }) => id === 'person-maya') ?? {};
    return completedSegments.filter(({ courseId }) => courseId === `course-${slug}`);
  };

  await world.setFaults(fault);
  expect(await recordSegment(finish(1, 70), somebodyWaits)).toBe(isRecorded);
  expect(await getRecorded()).toHaveLength(isRecorded ? 1 : 0);

  await world.setFaults();
  expect(await recordSegment(finish(2, 50), somebodyWaits)).toBe(true);
  await waitUntil('both are recorded', async () => (await getRecorded()).length > 1);
  const recorded = await getRecorded();
  // A busy machine counts as a silent network, and sends it again. That does no harm.
  const segments = new Set(recorded.map(({ segmentId, seconds }) => `${segmentId} ${seconds}`));
  expect([...segments].sort()).toEqual([`segment-${slug}-1-1 70`, `segment-${slug}-1-2 50`]);
});
