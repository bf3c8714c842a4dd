import type { SegmentCompletionInfo } from '../completion/recordSegment';

/** What every report of a segment says. */
export const describeSegment = (segment: SegmentCompletionInfo) => ({
  dayId: segment.sessionId,
  dayNumber: segment.dayNumber,
  seriesId: segment.seriesId,
  seriesSlug: segment.slug,
  segmentTitle: segment.segmentTitle,
  segmentId: segment.segmentId,
  segmentNumber: segment.segmentNumber,
  isInitial: !segment.complete,
});
