import type { Properties } from '@/platform/contract';

import type { SegmentCompletionInfo } from './completion/recordSegment';

interface ScreenParams {
  slug: string;
  /** Where the course was opened from: "explore", "search", "home", "modular-home", or the slugs down to a category. */
  routeHistory?: readonly string[];
  analyticsProps?: Properties;
}

interface DayParams extends ScreenParams {
  /** From 1. */
  day: number;
  /** Somebody is going through it again. */
  complete?: boolean;
}

/** The tabs of a course. They take its slug from the screen around them. */
export type SeriesOverviewParamList = {
  Overview: Partial<ScreenParams> | undefined;
  Progress: Partial<DayParams> | undefined;
  Review: Partial<ScreenParams> | undefined;
};

interface CourseParams extends ScreenParams {
  /** Goes before the history. */
  backHandler?: () => void;
  /** The tab to open, with what it takes. */
  screen?: keyof SeriesOverviewParamList;
  params?: SeriesOverviewParamList['Progress'];
}

/** The screens of a course, with what each takes. Home and Explore hold them both. */
export type SeriesParamList = {
  SingleSeries: CourseParams;
  /** Without a segment it opens the first that isn't finished. */
  SeriesSegment: DayParams & { segment?: number };
  SeriesDayReview: DayParams & { id: string };
  SeriesReminder: DayParams & { seriesTitle?: string };
};

export interface SegmentScreenParams extends SegmentCompletionInfo {
  routeHistory: readonly string[];
  analyticsProps: Properties;
}

interface TranscriptParams extends SegmentScreenParams {
  title: string;
  /** The course's title. */
  subtitle?: string;
  /** Go with the report when it closes. */
  trackingProps?: Properties;
}

/** The screens above the tabs. */
export type SeriesAppParamList = {
  SeriesVideoPlayer: SegmentScreenParams;
  SeriesAudioPlayer: SegmentScreenParams;
  MediaTranscriptSegment: TranscriptParams;
};
