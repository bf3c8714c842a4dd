import { withoutGaps } from './serviceLists';

interface Answer {
  seriesDaysCompleted: readonly ({ seriesId: string | null; daysCompleted: number | null } | null)[];
  seriesSegmentsCompleted: {
    edges: readonly ({ node: { seriesId: string | null; segmentId: string | null } | null } | null)[] | null;
  };
}

/** What somebody has done of one course. The service tells of all courses at once. */
export const getSeriesProgress = (id: string, { seriesDaysCompleted, seriesSegmentsCompleted }: Answer) => ({
  daysCompleted: withoutGaps(seriesDaysCompleted).find(({ seriesId }) => seriesId === id)?.daysCompleted ?? 0,
  completedSegmentIds: withoutGaps(seriesSegmentsCompleted.edges)
    .filter(({ node }) => node?.seriesId === id)
    .map(({ node }) => node?.segmentId),
});
