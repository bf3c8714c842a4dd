import type { Properties } from '@/platform/contract';

interface CourseParams {
  slug: string;
  /** Where the course was opened from. The way back leads there. */
  routeHistory?: readonly string[];
  /** Goes before the history. */
  backHandler?: () => void;
  analyticsProps?: Properties;
  /** The tab to open, with what it takes. */
  screen?: 'Overview' | 'Progress' | 'Review';
  params?: object;
}

/** The screens of a course, with what each takes. Home and Explore hold them both. */
export type SeriesParamList = {
  SingleSeries: CourseParams;
  SeriesSegment: object;
  SeriesDayReview: object;
  SeriesReminder: object;
};

/** The screens above the tabs. */
export type SeriesAppParamList = {
  SeriesVideoPlayer: object;
  SeriesAudioPlayer: object;
  MediaTranscriptSegment: object;
};
