import { SeriesSegmentType } from '../data/segmentTypes';

interface Segment {
  id: string;
  primarySegmentType: SeriesSegmentType | undefined;
}

/**
 * Returns the number of the course segment to open, starting at 1. This is the requested segment, or the first
 * unfinished one if no segment was requested. A completed questionnaire is never opened again. The segment after it
 * opens instead. Returns `segments.length + 1` if no segment is left.
 */
export const findSegmentNumberToOpen = (
  segments: readonly Segment[],
  completedIds: readonly unknown[],
  requestedNumber = completedIds.length + 1,
) => {
  const index = segments.findIndex(
    ({ id, primarySegmentType }, position) =>
      position >= requestedNumber - 1 &&
      !(primarySegmentType === SeriesSegmentType.questionnaire && completedIds.includes(id)),
  );
  return index === -1 ? segments.length + 1 : index + 1;
};
