/** A short as lists know it. Each list asks for some of its fields. */
export interface ShortTool {
  id: string;
  slug?: string | null;
  title?: string | null;
  /** Goes before the summary. */
  html?: string | null;
  summary?: string | null;
  estimatedMins?: number | null;
  isFavourite?: boolean | null;
  mediaType?: { value: string | null } | null;
  mediaSrc?: { value: string | null } | null;
  mediaAsset?: { path: string | null } | null;
  cloudinaryThumbnail?: { path: string | null } | null;
  exploreCategory?: {
    id?: string;
    slug?: string | null;
    title?: string | null;
    internalName?: string | null;
    colourTheme?: string | null;
    topLevelCategory?: { title?: string | null } | null;
  } | null;
  downloadedMedia?: { downloaded?: boolean | null; relativeFilePath?: string | null } | null;
}
