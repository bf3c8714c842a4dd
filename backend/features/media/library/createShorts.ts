/** A sound or video, which users know as a "short" and the app's code as a "tool". */
export interface Short {
  id: string;
  slug: string;
  title: string;
  summary: string;
  /** Paragraphs in HTML. An empty list means that there is no transcript. */
  transcript: string[];
  seconds: number;
  /** Name of the sound or video file in `media/files`. */
  media: string;
  picture: string | null;
  /** Whether the sound or video has a URL that requires a token. Older shorts have only a public URL. */
  hasProtectedUrl: boolean;
  categoryId: string | null;
}

type RequiredField = 'slug' | 'title' | 'summary' | 'seconds' | 'media';

export const createShorts = (categoryId: string, entries: (Pick<Short, RequiredField> & Partial<Short>)[]) =>
  entries.map((entry): Short => ({
    id: `short-${entry.slug}`,
    transcript: [],
    picture: `${entry.slug}.webp`,
    hasProtectedUrl: true,
    categoryId,
    ...entry,
  }));
