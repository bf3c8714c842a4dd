import type { ToolSummary } from '@/Shorts';

/** A course. Most fields are optional, because not every query selects them. */
export interface ExploreSeries {
  id: string;
  slug?: string | null;
  title?: string | null;
  subtitle?: string | null;
  totalDays?: number | null;
  daysCompleted?: number | null;
  cloudinaryThumbnail?: { path: string | null } | null;
  exploreCategory?: { internalName?: string | null; colourTheme?: string | null } | null;
}

export interface ExploreCategory {
  id: string;
  slug?: string | null;
  /** Alias of `slug` in the query for featured content. */
  exploreCategorySlug?: string | null;
  internalName?: string | null;
}

export type ExploreContent = (ToolSummary & { __typename: 'Tool' }) | (ExploreSeries & { __typename: 'Series' });

export interface FeaturedCategory extends ExploreCategory {
  /** Alias of `title` in the query for featured content. */
  exploreCategoryTitle: string | null;
  colourTheme: string | null;
  cloudinaryThumbnail: { path: string | null } | null;
}

export const isNonNullable = <Item>(item: Item): item is NonNullable<Item> => item !== null && item !== undefined;
