import type { SegmentCompletionInfo } from '../completion/recordFinishedSegment';

export const getSegmentAnalyticsProps = (segment: SegmentCompletionInfo) => ({
  dayId: segment.sessionId,
  dayNumber: segment.dayNumber,
  seriesId: segment.seriesId,
  seriesSlug: segment.slug,
  segmentTitle: segment.segmentTitle,
  segmentId: segment.segmentId,
  segmentNumber: segment.segmentNumber,
  isInitial: !segment.complete,
});
