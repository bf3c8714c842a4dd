/** A phone's links come whole. */
export const addPageFragment = (path: string): string => path;

export const dropPageFragment = (path: string): string => path;
