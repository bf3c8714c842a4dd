import { findSegmentNumber } from './findSegmentNumber';

const segments = (['questionnaire', 'audio', 'text', 'questionnaire'] as const).map((primarySegmentType, index) => ({
  id: `segment-${index + 1}`,
  primarySegmentType,
}));

test.each([
  // What is finished, the segment that was asked for, and the one that opens.
  [[], undefined, 1],
  [['segment-1', 'segment-2'], undefined, 3],
  // As many are finished as lie before it.
  [['segment-3'], undefined, 2],
  [[], 1, 1],
  [['segment-1'], 1, 2],
  [['segment-1', 'segment-2'], 2, 2],
  [['segment-4'], 4, 5],
  [['segment-1', 'segment-2', 'segment-3', 'segment-4'], undefined, 5],
])('with %j finished, %s opens %i', (completedIds, wanted, opened) => {
  expect(findSegmentNumber(segments, completedIds, wanted)).toBe(opened);
});
