/** A tool (a brief audio or video exercise) in a list. Each list queries only some of these fields. */
export interface ToolSummary {
  id: string;
  slug?: string | null;
  title?: string | null;
  /** Cards show this text instead of `summary` if both exist. */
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
