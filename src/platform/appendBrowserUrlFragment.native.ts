/** Returns the path unchanged. On phones, React Navigation already includes the fragment of a link in the path. */
export const appendBrowserUrlFragment = (path: string): string => path;
