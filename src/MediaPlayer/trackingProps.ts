import type { AnalyticsProperties } from '@/platform/contract';

/**
 * Analytics properties that are sent with every event of a media player. The player's toolbar also reads the fields
 * listed here.
 */
export type MediaTrackingProps = AnalyticsProperties & {
  readonly feature?: string;
  readonly isFavourite?: boolean | null;
  readonly isDailyBoost?: boolean;
  readonly toolId?: string;
  readonly contentSlug?: string;
  readonly categorySlug?: string | null;
  readonly exploreCategoryId?: string | null;
  readonly exploreCategorySlug?: string | null;
  readonly exploreCategoryPath?: string | null;
};
