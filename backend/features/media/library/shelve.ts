/** What the app calls a tool, and people call a short: one piece to listen to or to watch. */
export interface Short {
  id: string;
  slug: string;
  title: string;
  summary: string;
  /** Paragraphs in HTML. Without any there is no transcript. */
  transcript: string[];
  seconds: number;
  /** A sound or a video in `files`, as is the picture. */
  media: string;
  picture: string | null;
  /** Older ones lie only where no token is asked for. */
  hasAsset: boolean;
  categoryId: string | null;
}

type Told = 'slug' | 'title' | 'summary' | 'seconds' | 'media';

/** Adds to the shorts of a category what is so for most, unless they say otherwise. */
export const shelve = (categoryId: string, entries: (Pick<Short, Told> & Partial<Short>)[]) =>
  entries.map((entry): Short => ({
    id: `short-${entry.slug}`,
    transcript: [],
    picture: `${entry.slug}.webp`,
    hasAsset: true,
    categoryId,
    ...entry,
  }));
