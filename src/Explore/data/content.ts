import type { ShortTool } from '@/Shorts';

/** A course as lists know it. Each list asks for some of its fields. */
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
  /** Where it stands among other content, its slug has this name. */
  exploreCategorySlug?: string | null;
  internalName?: string | null;
}

export type ExploreContent = (ShortTool & { __typename: 'Tool' }) | (ExploreSeries & { __typename: 'Series' });

/** A category among other content has names of its own for what the others call alike. */
export interface FeaturedCategory extends ExploreCategory {
  exploreCategoryTitle: string | null;
  colourTheme: string | null;
  cloudinaryThumbnail: { path: string | null } | null;
}

/** The service's lists may hold gaps. */
export const isPresent = <Item>(item: Item): item is NonNullable<Item> => item !== null && item !== undefined;
