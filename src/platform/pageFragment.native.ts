/** A phone's links come whole. */
export const addPageFragment = (path: string): string => path;
