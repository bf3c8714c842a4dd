const LONG_TITLE_LENGTH = 10;

/** Checks whether the categories need two columns instead of three, because a long title wouldn't fit. */
export const checkTwoCategoryColumns = (categories: readonly { title: string | null }[]) =>
  categories.some(({ title }) => (title?.length ?? 0) >= LONG_TITLE_LENGTH);
