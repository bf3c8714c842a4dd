import { SeriesSegmentType } from '../data/segmentTypes';

interface Segment {
  id: string;
  primarySegmentType: SeriesSegmentType | undefined;
}

/**
 * Which segment of a day to open, from 1. Without a wish it's the first that isn't finished. A questionnaire is answered
 * once, and passed over from then on. Past the last one nothing is left to do.
 */
export const findSegmentNumber = (
  segments: readonly Segment[],
  completedIds: readonly unknown[],
  wanted = completedIds.length + 1,
) => {
  const index = segments.findIndex(
    ({ id, primarySegmentType }, place) =>
      place >= wanted - 1 && !(primarySegmentType === SeriesSegmentType.questionnaire && completedIds.includes(id)),
  );
  return index === -1 ? segments.length + 1 : index + 1;
};
