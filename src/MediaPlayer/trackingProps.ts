import type { Properties } from '@/platform/contract';

/** What a player's host tells of its media. It goes with every event, and the toolbar reads what is named here. */
export type MediaTrackingProps = Properties & {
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

/** The query holds the asset token, which no report may carry. */
export const withoutQuery = (address: string) => address.replace(/\?.*/s, '');
